import { View } from 'react-native';
import { COLOR_GRAY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { TextField, type TextFieldProps } from './TextField';

/** A line over a list, which shows what has the typed text in it. */
export const SearchField = (props: TextFieldProps) => (
  <TextField
    hideLabel
    placeholder={props.label}
    autoCorrect={false}
    returnKeyType="search"
    right={
      <View style={{ marginRight: 12 }}>
        <Icon name="magnify" color={COLOR_GRAY} />
      </View>
    }
    {...props}
  />
);
