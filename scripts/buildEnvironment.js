const environments = ['development', 'uat', 'staging', 'production'];

/** Where a build leads: to the sandbox unless BUILD_ENVIRONMENT names a real environment. */
module.exports = function buildEnvironment() {
  const environment = process.env.BUILD_ENVIRONMENT || 'development';
  if (environments.includes(environment)) return environment;
  throw new Error(`BUILD_ENVIRONMENT is "${environment}", but may only be one of: ${environments.join(', ')}`);
};
