import { createAsyncThunk } from '@reduxjs/toolkit';
import axios from 'axios';
import type { MenuHubConfig } from './menuHubConfig';
import { Environments, type EnvironmentName } from '../network/environments';
import { soundFile } from '../network/soundReply';

/** Fetches the menu hub's configuration for the build's environment, which can differ from that of the requests. */
export const fetchCoreConfig = createAsyncThunk<MenuHubConfig, EnvironmentName, { rejectValue: string }>(
  'coreConfig/fetchCoreConfig',
  async (env, { rejectWithValue }) => {
    const url = `${Environments[env].configBaseUrl}/${env}/coreConfig.json`;
    try {
      const { data } = await axios.get<MenuHubConfig | string>(url);
      // A host that serves its start page at every address also replies with status 200.
      if (typeof data !== 'object' || data === null) throw new Error(`${url} holds no configuration.`);
      const config = soundFile(data, 'coreConfig');
      if (!config) throw new Error(`${url} holds no configuration.`);
      return config;
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error);
      console.warn('fetchCoreConfig.rejected', message);
      return rejectWithValue(message);
    }
  },
);
