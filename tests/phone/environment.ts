import NodeEnvironment from 'jest-environment-node';
import { require as load } from 'tsx/cjs/api';
import type { Backend } from '../app';

const { startBackend }: typeof import('../../backend/server') = load('../../backend/server.ts', __filename);

/** A phone, and beside it a back end of its own for each file of tests. */
export default class Phone extends NodeEnvironment {
  customExportConditions = ['require', 'react-native'];
  backend?: Backend;

  async setup() {
    await super.setup();
    this.backend = await startBackend();
    this.global.backend = this.backend;
    this.global.process.env.EXPO_PUBLIC_API_URL = this.backend.url;
  }

  async teardown() {
    this.backend?.close();
    await super.teardown();
  }
}
