const preset = require('jest-expo/jest-preset');
const Environment = require(preset.testEnvironment);
const { WebSocket } = require('ws');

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
