import { aiUrl } from '#/settings';
import { outside } from './endpoint';

export const assistant = {
  OPEN_AI_URL: outside(`${aiUrl}/v1/chat/completions`),
  WHISPER_ENDPOINT: outside(`${aiUrl}/v1/audio/transcriptions`),
};
