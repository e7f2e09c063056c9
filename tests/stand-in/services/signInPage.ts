/*
 * Renders one form for both signing in and registering, chosen by the `action` parameter of the
 * query. Any value but `register`, or none, gives the sign-in form.
 */
import { demoMember } from '../demoMember';
import { escapeHtml, formField, htmlPage } from '../http/htmlPage';

/** The identity service's page. It posts to its own address, which contains the app's request. */
export function signInPage(query: URLSearchParams, error = '', email = '') {
  const isRegister = query.get('action') === 'register';
  // Works on a copy, so the caller's query stays as it is. The link switches the form and carries
  // the app's other parameters along.
  const others = new URLSearchParams(query);
  others.set('action', isRegister ? 'login' : 'register');
  // An empty `error` yields an empty string, so no alert appears. Only the email is filled in
  // again, not the password.
  return htmlPage(
    isRegister ? 'Create your account' : 'Sign in',
    `${error && `<p class="error" role="alert">${escapeHtml(error)}</p>`}
<form method="post">
  ${isRegister ? formField('first_name', 'First name', 'text') + formField('last_name', 'Last name', 'text') + formField('phone', 'Phone number', 'tel') : ''}
  ${formField('email', 'Email address', 'email', email)}
  ${formField('password', 'Password', 'password')}
  <button>${isRegister ? 'Create account' : 'Sign in'}</button>
</form>
<p><a href="?${escapeHtml(others.toString())}">${isRegister ? 'I have an account' : 'Create an account'}</a></p>
<p class="hint">These are stand-in services. ${demoMember.email} with the password “${demoMember.password}” has an account.</p>`,
  );
}
