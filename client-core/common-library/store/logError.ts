import axios from 'axios';
import { getStore } from './currentStore';
import { errorLogSettings } from '../network/settings';

/** Sends a record to the remote error log. Failures are ignored. */
export async function logError(message: unknown) {
  const url = errorLogSettings.url();
  if (!url) return;
  try {
    const { conversationId } = getStore().getState().coreConfig;
    const record = { conversationId, logtype: 'Client Core Error', message };
    await axios.post(url, record, { headers: { 'Api-Key': errorLogSettings.key() } });
  } catch {
    // Ignored.
  }
}
