import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { Notice } from '#/components/page/Notice';
import { reportError } from '#/device/crashReports';
import { useTexts } from '#/i18n/texts';

interface Props extends PropsWithChildren {
  /** What stands in place of the children once they have crashed; nothing, if it isn't given. */
  instead?: (tryAgain: () => void) => ReactNode;
}

/** Keeps a crash to the part of the app where it happened. */
export class CrashGuard extends Component<Props, { crashed: boolean }> {
  state = { crashed: false };

  static getDerivedStateFromError = () => ({ crashed: true });

  componentDidCatch(error: unknown) {
    reportError(error);
  }

  render() {
    const { children, instead } = this.props;
    return this.state.crashed ? instead?.(() => this.setState({ crashed: false })) : children;
  }
}

/** In place of a screen. The ways off it are still there. */
export function Crashed({ onRetry }: { onRetry: () => void }) {
  const { t } = useTexts();
  return (
    <Notice
      icon="alert-circle-outline"
      text={t({ en: 'Something went wrong on this page', bn: 'এই পেজে একটি সমস্যা হয়েছে' })}
      action={t('ui:tryAgain')}
      onPress={onRetry}
    />
  );
}
