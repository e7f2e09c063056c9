/** "CLSS001P|PROD554CA" gives "PROD554CA", by which pictures are named. */
export function stripClassFromItemId(id: string): string {
  return id.replace(/\w*\|/, '');
}
