import { spacing } from '#/foundation/look/spacing';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { AnimatedHeaderScreen } from '#/ui/AnimatedHeaderScreen';
import { BorderedTextLink } from '#/ui/BorderedTextLink';
import { ReloadLink } from '#/ui/ReloadLink';
import { Spacer } from '#/ui/Spacer';
import { EditProfileForm } from './EditProfileForm';
import { useCompleteCustomerInfo } from '../session/useCompleteCustomerInfo';
import { useUpdateCustomerInfo } from '../session/useUpdateCustomerInfo';
import { openCloseAccountPage } from '../web-pages/openCloseAccountPage';

const { closeAccountButton, resetPassword } = testIds.editProfileScreen;
/** Aligns the links with the form, including their own padding. */
const link = { paddingLeft: spacing.spaceFive - 19 };

/** The screen for changing a member's name and password, and for closing the account. */
export function EditProfileScreen() {
  const { data, isError, isFetching, refetch } = useCompleteCustomerInfo();
  const { isLoading, handleUpdateCustomerInfo } = useUpdateCustomerInfo();

  const handleResetPassword = () =>
    openScreen(Navigators.AccountNavigator, ScreenNames.ChangePassword, { prefillEmail: data?.email });

  return (
    <AnimatedHeaderScreen title={appCopy.profile.editProfile} isLoading={isLoading}>
      <EditProfileForm
        data={data}
        onSubmit={handleUpdateCustomerInfo}
        isLoading={isLoading}
        // Keeps what was typed while the record is checked after a lost answer.
        isFetching={isFetching && !isLoading}
      />
      {isError && !data && <ReloadLink onPress={() => void refetch()} />}
      <Spacer height={24} />
      <BorderedTextLink
        bold
        text="Reset Password"
        testId={resetPassword}
        onPress={handleResetPassword}
        style={link}
      />
      <BorderedTextLink
        bold
        text={appCopy.vellRewards.closeAccount}
        testId={closeAccountButton}
        onPress={openCloseAccountPage}
        style={link}
      />
    </AnimatedHeaderScreen>
  );
}
