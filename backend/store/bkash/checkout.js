/**
 * Plays bKash's checkout. A click on the page's button starts it: it has the page create a payment, shows the customer
 * what he pays, and has the payment executed when he agrees.
 */
{
  const dialog = document.createElement('dialog');
  dialog.style.cssText = 'margin:15vh auto 0;padding:24px;border:0;border-radius:8px;font:16px sans-serif;width:240px';

  const agreed = new URL('/bkash/agreed/', document.currentScript.src);
  let payment;

  const press = (text, color, action) => {
    const button = document.createElement('button');
    button.textContent = text;
    button.style.cssText = `width:100%;min-height:44px;margin-top:12px;border:0;border-radius:4px;font:inherit;${color}`;
    button.addEventListener('click', action);
    return button;
  };

  window.bKash = {
    init({ paymentRequest, createRequest, executeRequestOnAuthorization, onClose }) {
      dialog.append(
        `bKash: pay BDT ${paymentRequest.amount}`,
        press('Confirm', 'background:#e2136e;color:#fff', async () => {
          await fetch(agreed + payment, { method: 'POST' }).catch(() => {});
          executeRequestOnAuthorization();
        }),
        press('Close', 'background:#eee;color:#333', () => {
          dialog.close();
          onClose();
        }),
      );
      document.body.append(dialog);
      document.getElementById('bKash_button').addEventListener('click', () => createRequest(paymentRequest));
    },
    create: () => ({
      onSuccess({ paymentID }) {
        payment = paymentID;
        dialog.showModal();
      },
      onError: () => dialog.close(),
    }),
    execute: () => ({ onError: () => dialog.close() }),
  };
}
