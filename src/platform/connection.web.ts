/**
 * Passes true for the browser's online event and false for offline, until the returned function is
 * called.
 */
export function onConnectionChange(listener: (isOnline: boolean) => void): () => void {
  const tell = ({ type }: Event) => listener(type === 'online');
  addEventListener('online', tell);
  addEventListener('offline', tell);
  return () => {
    removeEventListener('online', tell);
    removeEventListener('offline', tell);
  };
}
