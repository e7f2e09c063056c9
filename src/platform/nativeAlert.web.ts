import { record } from '#/platform/browser/recorded';
import type { NativeAlert } from '#/platform/nativeAlert';

/** Draws the alert above the page; alerts that are open together lie on top of each other. */
export function showNativeAlert(alert: NativeAlert): void {
  record('nativeAlert', 'show', alert);
  if (typeof document === 'undefined') return;
  const { title, message, buttons = [{ text: 'OK' }], cancelable = false, onDismiss } = alert;

  const dialog = document.createElement('dialog');
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title);
  dialog.style.cssText = 'max-width:300px;border:0;border-radius:8px;padding:24px;font:16px sans-serif';
  dialog.append(element('strong', title), element('p', message ?? ''));
  for (const { text, onPress } of buttons) {
    const button = element('button', text);
    button.style.cssText = 'margin-right:12px;padding:8px 12px;font:inherit';
    button.onclick = () => {
      dialog.remove();
      onPress?.();
    };
    dialog.append(button);
  }
  dialog.oncancel = (event) => {
    event.preventDefault();
    if (!cancelable) return;
    dialog.remove();
    onDismiss?.();
  };
  document.body.append(dialog);
  dialog.showModal();
}

function element<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, text: string) {
  const created = document.createElement(tag);
  created.textContent = text;
  return created;
}
