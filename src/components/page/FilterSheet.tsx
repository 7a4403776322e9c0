import { useLayoutEffect, useState, type PropsWithChildren } from 'react';
import { useTexts } from '#/i18n/texts';
import { useScreen } from '#/navigation';
import { HeaderMenuButton } from './HeaderButtons';
import { TitledBottomSheet } from './TitledModal';

/** The filters of a list, behind the menu in the header. It opens by itself, so the list isn't drawn anew for it. */
export function FilterSheet({ children }: PropsWithChildren) {
  const { t } = useTexts();
  const screen = useScreen();
  const [isOpen, setOpen] = useState(false);
  useLayoutEffect(() => {
    screen.setOptions({ headerRight: () => <HeaderMenuButton onPress={() => setOpen(true)} /> });
  }, [screen]);
  return (
    <TitledBottomSheet light title={t('orders:filter')} visibility={isOpen} onRequestClose={() => setOpen(false)}>
      {children}
    </TitledBottomSheet>
  );
}
