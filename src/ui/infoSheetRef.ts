import { createRef } from 'react';

export type InfoSheetContent = { title: string; description: string };
export type InfoSheetHandle = { show: (content: InfoSheetContent) => void };

/** The app's only product information sheet. Null until it is mounted. */
export const infoSheetRef = createRef<InfoSheetHandle>();

export function showInfoSheet(content: InfoSheetContent): void {
  infoSheetRef.current?.show(content);
}
