namespace Quarv;

/// <summary>What a car of the parking race says of itself beside its way.</summary>
public sealed class ParkingRaceSyncer : CarVoice;
