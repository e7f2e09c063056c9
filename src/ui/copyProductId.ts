import { copyText } from '#/platform/clipboard';
import { showToast } from '#/platform/toast';

/** Copies a product's id, to help investigate orders. */
export async function copyProductId(id: string | number): Promise<void> {
  await copyText(String(id));
  showToast({ text1: `Copied product id: ${id}` });
}
