import type { OrderStatusResponse } from 'client-core';
import { StepStatus } from 'client-core';
import { gifs } from '#/foundation/look/gifs';

export const CurrentStep = { received: 'Received', preparing: 'Preparing', onTheWay: 'OnTheWay' } as const;
export type CurrentStep = (typeof CurrentStep)[keyof typeof CurrentStep];

/** The first step that is in progress. */
export function getCurrentStep(steps: OrderStatusResponse['steps']): CurrentStep | undefined {
  const isUnderWay = (step?: { status?: string }) => step?.status === StepStatus.STEP_IN_PROGRESS;
  if (isUnderWay(steps?.received)) return CurrentStep.received;
  if (isUnderWay(steps?.inOven)) return CurrentStep.preparing;
  if (isUnderWay(steps?.outForDelivery)) return CurrentStep.onTheWay;
  return undefined;
}

const pictures = {
  [CurrentStep.received]: gifs.orderReceivedGif,
  [CurrentStep.preparing]: gifs.orderPreparingGif,
  [CurrentStep.onTheWay]: gifs.orderOnTheWayGif,
};

export const getCurrentGif = (step?: CurrentStep) => step && pictures[step];

/** "OnTheWay" becomes "On the way". */
export const transformStepText = (step?: string): string | undefined =>
  step
    ?.match(/[A-Z][a-z]+/g)
    ?.map((word, index) => (index > 0 ? word.toLowerCase() : word))
    .join(' ');
