export { type Auth, AuthContext, type IdTokenClaims, useAuth } from './AuthContext';
export { AuthProvider } from './AuthProvider';
export { AuthWrapper } from './AuthWrapper';
export { registerMountedScreen } from './hostTokens';
