import type { PropsWithChildren, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { spaceKey } from '#/device/spaceKey';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'>, PropsWithChildren {
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
}

/** A pressable whose content dims while pressed; read out as a button unless it says otherwise. */
export function Touchable({ style, role = 'button', ...rest }: TouchableProps) {
  // Browsers say of a button that it is pressed, phones that it is selected.
  const chosen = role === 'button' && { 'aria-pressed': rest['aria-selected'] };
  return (
    <Pressable
      role={role}
      style={({ pressed }) => [style, pressed && { opacity: 0.6 }]}
      {...spaceKey}
      {...chosen}
      {...rest}
    />
  );
}
