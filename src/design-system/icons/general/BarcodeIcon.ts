/*
 * Frames four upright bars with corner brackets, using open strokes only.
 */
import { createIcon } from '../createIcon';

export const BarcodeIcon = createIcon({
  lines:
    'M28 84V44H72M184 44H228V84M228 172V212H184M72 212H28V172M72 88V168M108 88V168M148 88V168M184 88V168',
});
