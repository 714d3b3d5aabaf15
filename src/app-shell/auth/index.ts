export { type Auth, AuthContext, type IdTokenClaims, useAuth } from './AuthContext';
export { AuthWrapper } from './AuthWrapper';
