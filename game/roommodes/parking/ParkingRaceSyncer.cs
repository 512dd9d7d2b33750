namespace Quarv;

/// What a car of the parking race says of itself beside its way.
public sealed class ParkingRaceSyncer : CarVoice;
