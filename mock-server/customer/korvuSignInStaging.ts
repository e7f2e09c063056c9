import { customerTokens } from './customerTokens';

export const korvuSignInStaging = customerTokens('staging');
