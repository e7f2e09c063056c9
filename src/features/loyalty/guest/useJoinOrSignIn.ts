import { useState } from 'react';
import { useKorvuAuth } from '#/features/account/session/useKorvuAuth';
import { errorRecord } from '#/foundation/reporting/errorRecord';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { setDeepLinkLoading } from '#/state/appStateSlice';
import { useCustomDispatch } from '#/state/storeHooks';

/** The two ways from the guest's rewards to the member's, which take their place as soon as the session is a member's. */
export function useJoinOrSignIn() {
  const dispatch = useCustomDispatch();
  const { createAccount, signIn } = useKorvuAuth();
  const [isJoining, setIsJoining] = useState(false);

  return {
    isJoining,

    handleJoinButtonPress: () => {
      setIsJoining(true);
      createAccount({ onError: () => setIsJoining(false) });
    },

    handleSignInButtonPress: () => {
      dispatch(setDeepLinkLoading(true));
      signIn({
        onSuccess: () => dispatch(setDeepLinkLoading(false)),
        onError: (error) => {
          recordAppError({
            file: 'VellRewardsUnauthenticatedScreen',
            location: 'handleSignInButtonPress',
            message: `signIn failed: ${JSON.stringify(errorRecord(error))}`,
          });
          dispatch(setDeepLinkLoading(false));
        },
      });
    },
  };
}
