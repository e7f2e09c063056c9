import { AccountWebPage } from './AccountWebViewScreen';
import { closeAccountPage } from './openCloseAccountPage';

/** The page for closing the account, opened by a link. */
export const CloseAccountModal = () => <AccountWebPage {...closeAccountPage} />;
