import { Asset } from 'expo-asset';

const file = require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf');

/** A browser fetches the font of the icons when it first draws one; nothing waits for that. */
document.fonts.add(new FontFace('Material Design Icons', `url(${Asset.fromModule(file).uri})`));
