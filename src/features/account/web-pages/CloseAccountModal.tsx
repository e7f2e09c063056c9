import { AccountWebPage } from './AccountWebViewScreen';
import { closeAccountPage } from './openCloseAccountPage';

/** The page for closing the account, for who follows a link to it. */
export const CloseAccountModal = () => <AccountWebPage {...closeAccountPage} />;
