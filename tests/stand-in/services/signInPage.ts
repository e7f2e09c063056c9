import { demoMember } from '../demoMember';

/** The identity service's page; it posts to its own address, which carries the app's request. */
export function signInPage(query: URLSearchParams, error = '', email = ''): string {
  const isRegister = query.get('action') === 'register';
  const title = isRegister ? 'Create your account' : 'Sign in';
  const others = new URLSearchParams(query);
  others.set('action', isRegister ? 'login' : 'register');
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  body { font: 16px/1.4 system-ui, sans-serif; max-width: 22rem; margin: 3rem auto; padding: 0 1rem; color: #222 }
  label { display: block; margin: 0 0 1rem }
  input { box-sizing: border-box; width: 100%; margin-top: .25rem; padding: .7rem; font: inherit; border: 1px solid #aaa; border-radius: .5rem }
  button { width: 100%; padding: .8rem; font: inherit; font-weight: 600; color: #fff; background: #c8102e; border: 0; border-radius: 2rem }
  .error { color: #b00020 }
  .hint { color: #666; font-size: .9rem }
</style>
<h1>${title}</h1>
${error && `<p class="error" role="alert">${escape(error)}</p>`}
<form method="post">
  ${isRegister ? field('first_name', 'First name', 'text') + field('last_name', 'Last name', 'text') + field('phone', 'Phone number', 'tel') : ''}
  ${field('email', 'Email address', 'email', email)}
  ${field('password', 'Password', 'password')}
  <button>${isRegister ? 'Create account' : 'Sign in'}</button>
</form>
<p><a href="?${escape(others.toString())}">${isRegister ? 'I have an account' : 'Create an account'}</a></p>
<p class="hint">These are stand-in services. ${demoMember.email} with the password “${demoMember.password}” has an account.</p>
</html>`;
}

function field(name: string, label: string, type: string, value = '') {
  return `<label>${label}<input name="${name}" type="${type}" value="${escape(value)}" required></label>`;
}

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
const escape = (text: string) => text.replace(/[&<>"]/g, (character) => entities[character] ?? character);
