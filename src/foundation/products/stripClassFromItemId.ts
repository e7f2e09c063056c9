/** "CLSS001P|PROD554CA" becomes "PROD554CA", which is how pictures are named. */
export function stripClassFromItemId(id: string): string {
  return id.replace(/\w*\|/, '');
}
