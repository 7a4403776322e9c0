import { prepareZXingModule } from 'barcode-detector';

// A browser that can't read codes gets the reader from the app's own server, not from elsewhere.
prepareZXingModule({
  overrides: { locateFile: (name: string, folder: string) => (name.endsWith('.wasm') ? `/${name}` : folder + name) },
});
