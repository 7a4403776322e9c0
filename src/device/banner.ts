/*
 * Draws notifications as plain DOM elements on the page, outside React. Each goes when it is
 * pressed, closed or timed out, or with all others through closeBanners.
 */
import { textOf } from '#/i18n/texts';

const FONT = "font: 15px/1.5 'Hind Siliguri', sans-serif; color: #1b262c;";
const PLAIN = `${FONT} border: 0; background: none; text-align: start; cursor: pointer;`;

/** In milliseconds: a phone's notification makes way by itself, too. */
const SHOWN = 8000;

/**
 * Banners that went by themselves stay listed until closeBanners; removing a detached element
 * again does nothing.
 */
let shown: HTMLElement[] = [];

export function closeBanners() {
  shown.forEach((banner) => banner.remove());
  shown = [];
}

/** Stands in for the phone's own notifications, which lie over the app and are no part of it. */
export function showBanner(title: string, body = '', onPress: () => void) {
  const banner = element('div', {
    role: 'alert',
    style: `position: fixed; z-index: 10000; top: 8px; left: 8px; right: 8px; max-width: 480px; margin: auto;
      display: flex; border-radius: 14px; background: #fff; box-shadow: 0 4px 20px rgba(0, 0, 0, 0.3);`,
  });
  const message = element('button', { style: `${PLAIN} flex: 1; min-width: 0; padding: 10px 0 10px 14px;` });
  const heading = element('strong', { style: 'display: block;' });
  heading.textContent = title;
  // A string is appended as a text node, so markup in the body shows as characters.
  message.append(heading, body);
  message.onclick = () => {
    banner.remove();
    onPress();
  };
  const close = element('button', {
    style: `${PLAIN} min-width: 48px; min-height: 48px; text-align: center; font-size: 20px;`,
    'aria-label': textOf('ui:close'),
  });
  close.textContent = '✕';
  close.onclick = () => banner.remove();
  banner.append(message, close);
  // All banners share one fixed place and z-index, so the newest covers those before it.
  document.body.append(banner);
  shown.push(banner);
  // Not cancelled by an earlier close, since a second removal has no effect.
  setTimeout(() => banner.remove(), SHOWN);
}

function element(tag: 'div' | 'button' | 'strong', attributes: Record<string, string>) {
  const made = document.createElement(tag);
  Object.entries(attributes).forEach(([name, value]) => made.setAttribute(name, value));
  return made;
}
