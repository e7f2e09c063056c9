import { useKorvuAuth } from '#/features/account/session/useKorvuAuth';
import { errorRecord } from '#/foundation/reporting/errorRecord';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { setDeepLinkLoading } from '#/state/appStateSlice';
import { useCustomDispatch } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';

/**
 * The actions for joining and signing in on the guest's loyalty screen, which is replaced by the member's as soon as
 * that works.
 */
export function useJoinOrSignIn() {
  const dispatch = useCustomDispatch();
  const { createAccount, signIn } = useKorvuAuth();
  const { isRunning, run } = useOneAtATime();

  const enter = async () => {
    dispatch(setDeepLinkLoading(true));
    const { error } = await signIn();
    dispatch(setDeepLinkLoading(false));
    if (!error) return;
    recordAppError({
      file: 'VellRewardsUnauthenticatedScreen',
      location: 'handleSignInButtonPress',
      message: `signIn failed: ${JSON.stringify(errorRecord(error))}`,
    });
  };

  return {
    isJoining: isRunning,
    handleJoinButtonPress: () => void run(createAccount),
    handleSignInButtonPress: () => void run(enter),
  };
}
