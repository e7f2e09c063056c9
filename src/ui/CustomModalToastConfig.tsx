import type { ReactNode } from 'react';
import type { ToastConfig, ToastConfigParams } from '#/platform/toast';
import { AlertTriangle, InfoCircle, SuccessCircle } from './icons/alertMarks';
import { ToastCard } from './ToastCard';

/** Toasts for a host inside a modal screen, which starts below the status bar. */
export const CustomModalToastConfig = {
  successToast: toast('green', <SuccessCircle />),
  infoToast: toast('yellow', <InfoCircle />),
  errorToast: toast('red', <AlertTriangle />),
} satisfies ToastConfig;

function toast(ruleColor: string, icon: ReactNode) {
  return function renderToast({ text1, text2 }: Pick<ToastConfigParams<unknown>, 'text1' | 'text2'>) {
    return <ToastCard ruleColor={ruleColor} icon={icon} text1={text1} text2={text2} />;
  };
}
