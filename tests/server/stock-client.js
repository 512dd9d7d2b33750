// Signs in, saves and waits for a friend request, with nothing but the official client: PORT KEY
const crypto = require('crypto');
const [port, key] = process.argv.slice(2);
const socket = require('socket.io-client')(`http://127.0.0.1:${port}`, { transports: ['websocket'] });
const base64url = text => Buffer.from(text).toString('base64url');

function answer(token) {
  const claims = JSON.parse(Buffer.from(token.split('.')[1], 'base64url'));
  const signed = `${base64url('{"typ":"JWT","alg":"HS512"}')}.${base64url(JSON.stringify({ ...claims, success: 1 }))}`;
  return `${signed}.${crypto.createHmac('sha512', key).update(signed).digest('base64url')}`;
}

function seal(id, token) {
  const { session } = JSON.parse(Buffer.from(token.split('.')[1], 'base64url'));
  const nonce = crypto.randomBytes(12);
  const cipher = crypto.createCipheriv('aes-256-gcm', Buffer.from(crypto.hkdfSync('sha256', key, '', session, 32)), nonce);
  const text = Buffer.concat([cipher.update(id), cipher.final()]);
  return Buffer.concat([nonce, cipher.getAuthTag(), text]).toString('base64url');
}

socket.on('TEST', ({ jwt }) => {
  const me = { username: 'Stock', save_number: 3 };
  socket.emit('VERIFICATION', { ...me, google_play_id: seal('5'.repeat(32), jwt), encrypted: answer(jwt) }, verified => {
    socket.emit('SET_USER', { ...me, game_data: '{"Name":"ü€"}' }, saved => {
      socket.emit('GET_USER', me, ({ game_data }) => console.log(verified.status, saved.description, game_data));
    });
  });
});
socket.on('FRE', ({ data }) => {
  console.log('asked by', data.username);
  process.exit();
});
