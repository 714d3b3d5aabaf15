const preset = require('jest-expo/jest-preset');
const Environment = require(preset.testEnvironment);
const { WebSocket } = require('ws');

// A worker with nothing left to do ends at once. Freeing its large heap first takes so long on a busy machine that jest
// reports a leak. A real one still shows: it keeps "beforeExit" from coming.
if (process.send) process.once('beforeExit', () => process.exit());

/**
 * The React Native preset replaces fetch and its kin by ones that need a phone.
 * Tests talk to a real server in their own process, so they get Node's back (see setup.ts).
 */
module.exports = class AppEnvironment extends Environment {
  async setup() {
    await super.setup();
    this.global.nodeNetwork = {
      fetch,
      Headers,
      Request,
      Response,
      FormData,
      URL,
      URLSearchParams,
      ReadableStream,
      TextDecoder,
      TextDecoderStream,
      // Node has none of its own before version 22.
      WebSocket,
    };
  }
};
