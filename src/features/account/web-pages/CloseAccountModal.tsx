import { AccountWebPage } from './AccountWebViewScreen';
import { closeAccountPage } from './openCloseAccountPage';

/** The page for closing the account, for customers who follow a link to it. */
export const CloseAccountModal = () => <AccountWebPage {...closeAccountPage} />;
