/*
 * Builds a three.js scene around one glTF model, draws it on a canvas in the given element and
 * keeps HTML labels over their points on it. There is no frame loop: orbiting, turning, resizing
 * and a restored context each end in draw, which renders and then places the labels. The pointer
 * moves the camera through OrbitControls, whereas keys and buttons rotate the group that holds the
 * model. The caller has to call close to release the graphics context and the listeners.
 */
import {
  Box3,
  DirectionalLight,
  Group,
  HemisphereLight,
  PerspectiveCamera,
  PMREMGenerator,
  Scene,
  Sphere,
  Vector3,
  WebGLRenderer,
} from 'three';
import { OrbitControls } from 'three/addons/controls/OrbitControls.js';
import { RoomEnvironment } from 'three/addons/environments/RoomEnvironment.js';
import { GLTFLoader } from 'three/addons/loaders/GLTFLoader.js';
import type { ModelLabel, PointInSpace } from './modelLabels';

interface Model {
  readonly url: string;
  readonly lightColor: string;
  readonly labels: readonly ModelLabel[];
  /** What shows the labels, in their order. They are moved along with the model. */
  readonly labelElements: readonly HTMLElement[];
  /**
   * Comes after the model is framed. Neither this nor onError is called once the scene is closed.
   */
  readonly onLoad: () => void;
  readonly onError: () => void;
}

/**
 * In degrees, from top to bottom of the picture, as PerspectiveCamera expects.
 */
const ANGLE_OF_VIEW = 35;
/** By which an arrow key or a button turns the model. */
const STEP = Math.PI / 12;
const TURNS: Readonly<Record<string, -1 | 1>> = { ArrowLeft: -1, ArrowRight: 1 };

export interface ShownModel {
  /** To the left or to the right, by a step. */
  readonly turn: (side: -1 | 1) => void;
  readonly close: () => void;
}

const toVector = ({ x, y, z }: PointInSpace): Vector3 => new Vector3(x, y, z);

/** Draws a model into an element that others can turn. Drawn again only when something moves. */
export const showModel = (frame: HTMLElement, model: Model): ShownModel => {
  const { labels, labelElements, lightColor } = model;
  const renderer = new WebGLRenderer({ antialias: true, alpha: true });
  // On a screen of ratio 3 this draws 4 pixels per CSS pixel instead of 9.
  renderer.setPixelRatio(Math.min(2, window.devicePixelRatio));
  frame.prepend(renderer.domElement);

  const scene = new Scene();
  const holder = new Group();
  const camera = new PerspectiveCamera(ANGLE_OF_VIEW);
  const lamp = new DirectionalLight(lightColor, 1.5);
  lamp.position.set(1, 2, 1);
  // The lamp travels with the camera, so the side being looked at stays lit. That works only
  // because the camera itself is added to the scene.
  camera.add(lamp);
  scene.add(holder, camera, new HemisphereLight(lightColor, 'gray', 0.8));
  const lights = new PMREMGenerator(renderer);
  // The baked environment lives in graphics memory, so it has to be made again when the context is
  // restored.
  const light = (): void => {
    scene.environment = lights.fromScene(new RoomEnvironment(), 0.04).texture;
  };
  light();
  scene.environmentIntensity = 0.5;
  const controls = new OrbitControls(camera, renderer.domElement);
  // Without panning the orbit stays centred on the model.
  controls.enablePan = false;

  // A label whose normal points away from the camera, giving a negative dot product, is hidden;
  // one without a normal always shows.
  const placeLabel = ({ position, normal }: ModelLabel, element: HTMLElement): void => {
    const point = holder.localToWorld(toVector(position));
    const isHidden =
      normal !== undefined &&
      toVector(normal).transformDirection(holder.matrixWorld).dot(camera.position.clone().sub(point)) < 0;
    // project overwrites point, so the test above must come first. Its results run from -1 to 1
    // with y upwards: x 0.5 and y 0.5 become left 75% and top 25%.
    const { x, y } = point.project(camera);
    element.style.left = `${50 * (1 + x)}%`;
    element.style.top = `${50 * (1 - y)}%`;
    element.style.opacity = isHidden ? '0' : '1';
  };
  // Rendering first also updates the world and camera matrices that placeLabel relies on.
  const draw = (): void => {
    renderer.render(scene, camera);
    for (const [index, label] of labels.entries()) {
      const element = labelElements[index];
      if (element) placeLabel(label, element);
    }
  };
  controls.addEventListener('change', draw);

  const resize = (): void => {
    const { clientWidth: width, clientHeight: height } = frame;
    // A frame without a size would give a useless aspect ratio; the observer calls again once it
    // has one.
    if (!width || !height) return;
    // Setting the size clears the canvas, hence the draw at the end.
    renderer.setSize(width, height);
    camera.aspect = width / height;
    camera.updateProjectionMatrix();
    draw();
  };
  // A device that slept, or drew something else meanwhile, has forgotten all but the files.
  renderer.domElement.addEventListener('webglcontextrestored', () => {
    light();
    draw();
  });
  const sizes = new ResizeObserver(resize);
  sizes.observe(frame);

  /** All of it in view, from a little above. */
  const lookAt = (content: Group): void => {
    const { center, radius } = new Box3().setFromObject(content).getBoundingSphere(new Sphere());
    // Dividing by 360 rather than 180 halves the angle: 35 degrees give about 0.305 radians.
    const halfAngle = (ANGLE_OF_VIEW * Math.PI) / 360;
    // Fits the bounding sphere into the narrower direction. With an aspect of 1 or more the
    // distance is about 3.3 radii, with 0.5 about 6.4.
    const distance = radius / Math.sin(Math.atan(Math.tan(halfAngle) * Math.min(1, camera.aspect)));
    // The clipping planes scale with the model, tiny or huge. They take effect in resize, which
    // updates the projection after lookAt.
    camera.near = distance / 100;
    camera.far = distance * 10;
    camera.position.copy(center).add(new Vector3(0.5, 0.4, 1).setLength(distance));
    controls.target.copy(center);
    controls.minDistance = radius;
    controls.maxDistance = 2 * distance;
    controls.update();
  };

  // A load that finishes after close must not touch the disposed scene or report to the caller.
  let isGone = false;
  new GLTFLoader().load(
    model.url,
    ({ scene: content }) => {
      if (isGone) return;
      holder.add(content);
      lookAt(content);
      resize();
      model.onLoad();
    },
    undefined,
    () => {
      if (!isGone) model.onError();
    },
  );

  const turn = (side: -1 | 1): void => {
    // A step is 15 degrees, so 24 of them make a full turn. Labels follow because their points are
    // converted through this group.
    holder.rotation.y += side * STEP;
    holder.updateMatrixWorld();
    draw();
  };
  const onKeyDown = (event: KeyboardEvent): void => {
    const side = TURNS[event.key];
    // Other keys keep their usual effect; the two arrows neither scroll the page nor reach
    // handlers further up.
    if (!side) return;
    event.preventDefault();
    event.stopPropagation();
    turn(side);
  };
  frame.addEventListener('keydown', onKeyDown);

  const close = (): void => {
    isGone = true;
    frame.removeEventListener('keydown', onKeyDown);
    sizes.disconnect();
    controls.dispose();
    lights.dispose();
    renderer.dispose();
    // Browsers keep few of them open at a time.
    renderer.forceContextLoss();
    renderer.domElement.remove();
  };
  return { turn, close };
};
