/*
 * Shows the sample technician on `FoundPage`, where a confirmed cancellation goes home.
 */
import { goHome } from '#/navigation';
import { FoundPage } from './FoundPage';
import { sampleTechnician } from './people';

const TechnicianFound = () => <FoundPage found={sampleTechnician} cancel={goHome} />;
export default TechnicianFound;
