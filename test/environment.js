const preset = require('jest-expo/jest-preset');
const Environment = require(preset.testEnvironment);
const { WebSocket } = require('ws');

/**
 * The React Native preset replaces `fetch` and related APIs with versions that need a phone.
 * Tests connect to a real server in their own process, so they need the versions from Node (see setup.ts).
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
      // Node has no `WebSocket` before version 22.
      WebSocket,
    };
  }
};
