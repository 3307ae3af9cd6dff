export const DRAWN = 'drawn';

/**
 * The script of the page that draws the model. It also has to run on older phones and browsers.
 * It's a text, as release builds don't contain the source of functions. The constant `FILES` comes
 * before it.
 */
export const MODEL_SCRIPT = `
const canvas = document.querySelector('canvas');
const slider = document.querySelector('input');
let turn = 0;

function tell(report) {
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(report);
  else parent.postMessage(report, '*');
}

const bytesOf = (content) => Uint8Array.from(atob(content), (sign) => sign.charCodeAt(0)).buffer;

function readMesh() {
  const places = new Float32Array(bytesOf(FILES.vertices));
  const shorts = new Uint16Array(bytesOf(FILES.triangles));
  const end = 2 + 3 * shorts[0];
  return { places, corners: shorts.slice(2, end), spots: shorts.slice(end) };
}

// Each vertex looks where its triangles look on average, the large ones counting more.
function findNormals({ places, corners }) {
  const normals = new Float32Array(places.length);
  for (let i = 0; i < corners.length; i += 3) {
    const [a, b, c] = [corners[i] * 3, corners[i + 1] * 3, corners[i + 2] * 3];
    const side = (to, axis) => places[to + axis] - places[a + axis];
    for (let axis = 0; axis < 3; axis += 1) {
      const [next, last] = [(axis + 1) % 3, (axis + 2) % 3];
      const area = side(b, next) * side(c, last) - side(b, last) * side(c, next);
      for (const corner of [a, b, c]) normals[corner + axis] += area;
    }
  }
  return normals;
}

// Its middle, half its height, and how far it reaches when it turns.
function measure({ places }) {
  const [low, high] = [[Infinity, Infinity, Infinity], [-Infinity, -Infinity, -Infinity]];
  places.forEach((place, i) => {
    low[i % 3] = Math.min(low[i % 3], place);
    high[i % 3] = Math.max(high[i % 3], place);
  });
  const middle = low.map((place, axis) => (place + high[axis]) / 2);
  let reach = 0;
  for (let i = 0; i < places.length; i += 3) {
    reach = Math.max(reach, Math.hypot(places[i] - middle[0], places[i + 2] - middle[2]));
  }
  return { middle, reach, half: high[1] - middle[1] };
}

const VERTEX = \`
  attribute vec3 place, normal;
  attribute vec2 spot;
  uniform vec3 middle;
  uniform vec2 zoom;
  uniform float turn, distance;
  varying vec2 at;
  varying float light;
  vec3 turned(vec3 v) {
    return vec3(cos(turn) * v.x + sin(turn) * v.z, v.y, cos(turn) * v.z - sin(turn) * v.x);
  }
  void main() {
    vec3 p = turned(place - middle);
    float away = 1.0 - p.z / distance;
    gl_Position = vec4(p.xy * zoom, -p.z / distance * away, away);
    light = 0.7 + 0.4 * max(dot(normalize(turned(normal)), vec3(-0.45, 0.35, 0.82)), 0.0);
    at = spot;
  }\`;
const FRAGMENT = \`
  precision mediump float;
  uniform sampler2D picture;
  varying vec2 at;
  varying float light;
  void main() { gl_FragColor = vec4(texture2D(picture, at).rgb * light, 1.0); }\`;

function createProgram(gl) {
  const program = gl.createProgram();
  for (const [type, source] of [[gl.VERTEX_SHADER, VERTEX], [gl.FRAGMENT_SHADER, FRAGMENT]]) {
    const shader = gl.createShader(type);
    gl.shaderSource(shader, source);
    gl.compileShader(shader);
    gl.attachShader(program, shader);
  }
  gl.linkProgram(program);
  if (!gl.getProgramParameter(program, gl.LINK_STATUS)) throw new Error(gl.getProgramInfoLog(program));
  gl.useProgram(program);
  return program;
}

// In a size that every phone takes, and that can be made smaller without flicker.
const SIDE = 1024;

function paint(picture) {
  const sheet = document.createElement('canvas');
  sheet.width = sheet.height = SIDE;
  const context = sheet.getContext('2d');
  context.fillStyle = '#E7D4B4';
  context.fillRect(0, 0, SIDE, SIDE);
  if (picture) context.drawImage(picture, 0, 0, SIDE, SIDE);
  return sheet;
}

function start(picture) {
  const gl = canvas.getContext('webgl');
  if (!gl) throw new Error('This phone has no WebGL.');
  const program = createProgram(gl);
  const mesh = readMesh();
  const { middle, reach, half } = measure(mesh);

  function give(name, data, size, type, normalized) {
    const place = gl.getAttribLocation(program, name);
    gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
    gl.bufferData(gl.ARRAY_BUFFER, data, gl.STATIC_DRAW);
    gl.enableVertexAttribArray(place);
    gl.vertexAttribPointer(place, size, type, normalized, 0, 0);
  }
  give('place', mesh.places, 3, gl.FLOAT, false);
  give('normal', findNormals(mesh), 3, gl.FLOAT, false);
  give('spot', mesh.spots, 2, gl.UNSIGNED_SHORT, true);
  gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, gl.createBuffer());
  gl.bufferData(gl.ELEMENT_ARRAY_BUFFER, mesh.corners, gl.STATIC_DRAW);

  gl.bindTexture(gl.TEXTURE_2D, gl.createTexture());
  gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGB, gl.RGB, gl.UNSIGNED_BYTE, paint(picture));
  gl.generateMipmap(gl.TEXTURE_2D);
  gl.enable(gl.DEPTH_TEST);

  const uniform = (name) => gl.getUniformLocation(program, name);
  gl.uniform3fv(uniform('middle'), middle);
  gl.uniform1f(uniform('distance'), 8 * Math.max(half, reach));
  const [turnPlace, zoomPlace] = [uniform('turn'), uniform('zoom')];

  return function draw() {
    const sharpness = Math.min(window.devicePixelRatio || 1, 2);
    canvas.width = Math.round(canvas.clientWidth * sharpness);
    canvas.height = Math.round(canvas.clientHeight * sharpness);
    gl.viewport(0, 0, canvas.width, canvas.height);
    const ratio = canvas.width / canvas.height;
    const zoom = 0.86 * Math.min(1 / half, ratio / reach);
    gl.uniform2f(zoomPlace, zoom / ratio, zoom);
    gl.uniform1f(turnPlace, (turn * Math.PI) / 180);
    gl.drawElements(gl.TRIANGLES, mesh.corners.length, gl.UNSIGNED_SHORT, 0);
  };
}

function run(picture) {
  let draw = start(picture);
  let waiting = 0;
  const drawSoon = () => {
    cancelAnimationFrame(waiting);
    waiting = requestAnimationFrame(() => draw());
  };
  const turnTo = (degrees) => {
    turn = ((((degrees + 180) % 360) + 360) % 360) - 180;
    drawSoon();
  };
  draw();
  tell('${DRAWN}');

  // Out of sight, a page has no size until somebody scrolls to it.
  new ResizeObserver(drawSoon).observe(canvas);
  // The phone takes the graphics memory of an application that it puts to sleep.
  canvas.addEventListener('webglcontextlost', (event) => event.preventDefault());
  canvas.addEventListener('webglcontextrestored', () => {
    draw = start(picture);
    draw();
  });
  if (!slider) return;

  slider.addEventListener('input', () => turnTo(Number(slider.value)));
  // Before iOS 17, a finger's events don't tell how far it has moved.
  let finger = 0;
  canvas.addEventListener('pointerdown', (event) => {
    canvas.setPointerCapture(event.pointerId);
    finger = event.clientX;
  });
  canvas.addEventListener('pointermove', (event) => {
    if (!canvas.hasPointerCapture(event.pointerId)) return;
    turnTo(turn + ((event.clientX - finger) / canvas.clientWidth) * 270);
    finger = event.clientX;
    slider.value = turn;
  });
}

function attempt(picture) {
  try {
    run(picture);
  } catch (error) {
    tell(String(error));
  }
}

if (FILES.texture) {
  const picture = new Image();
  picture.onload = () => attempt(picture);
  picture.onerror = () => tell('The texture is no picture.');
  // The browser finds out which kind of bitmap it is.
  picture.src = 'data:image/jpeg;base64,' + FILES.texture;
} else {
  attempt();
}
`;
