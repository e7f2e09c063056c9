import { copyText } from '#/platform/clipboard';
import { showToast } from '#/platform/toast';

/** For whoever looks into an order. */
export async function copyProductId(id: string | number): Promise<void> {
  await copyText(String(id));
  showToast({ text1: `Copied product id: ${id}` });
}
