const environments = ['development', 'uat', 'staging', 'production'];

/** Returns the environment that a build connects to. Without BUILD_ENVIRONMENT, this is the sandbox ("development"). */
module.exports = function buildEnvironment() {
  const environment = process.env.BUILD_ENVIRONMENT || 'development';
  if (environments.includes(environment)) return environment;
  throw new Error(`BUILD_ENVIRONMENT is "${environment}", but must be one of: ${environments.join(', ')}`);
};
