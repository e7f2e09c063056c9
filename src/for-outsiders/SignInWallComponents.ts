/*
 * Puts one list item component in an object, which importers get by name or as the default.
 */
import { AdditionalButtonListItem } from '#/features/account/AdditionalButtonListItem';

export const SignInWallComponents = { AdditionalButtonListItem };
export default SignInWallComponents;
