import { DateTime } from 'luxon';
import { changeUser, type MarketingProfile, recordCardSeen, setProfile } from '#/platform/marketing';
import { useCustomDispatch } from '#/state/storeHooks';
import { changeAuthUser } from './changeAuthUser';

type UserInfo = {
  firstName?: string;
  lastName?: string;
  email?: string;
  /** ISO 8601. */
  birthDate?: string;
};

/** Functions that update the customer's data at the marketing service. */
export function useBraze() {
  const dispatch = useCustomDispatch();
  return {
    changeAuthUser: () => dispatch(changeAuthUser()),
    changeUser,
    setUserInfo,
    setUserLocation: ({ city, country }: { city?: string; country?: string }) =>
      setProfile({ homeCity: city, country }),
    logImpression: recordCardSeen,
  };
}

function setUserInfo({ birthDate, ...names }: UserInfo): void {
  setProfile({ ...names, birthDate: birthDate ? calendarDay(birthDate) : undefined });
}

function calendarDay(text: string): MarketingProfile['birthDate'] {
  const date = DateTime.fromISO(text, { setZone: true });
  return date.isValid ? { year: date.year, month: date.month, day: date.day } : undefined;
}
