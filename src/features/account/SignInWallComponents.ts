import { AdditionalButtonListItem } from './AdditionalButtonListItem';

export const SignInWallComponents = { AdditionalButtonListItem };
export default SignInWallComponents;
