import { customerTokens } from './customerTokens';

export const korvuSignInProd = customerTokens('production');
