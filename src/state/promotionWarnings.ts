import type { CartWarning } from 'client-core';

export const isPromotionWarning = (warning?: CartWarning | null): boolean =>
  Boolean(warning && 'promotionId' in warning);

export const isPromotionWarningNoId = (warning?: CartWarning | null): boolean =>
  Boolean(warning && 'reasons' in warning);
