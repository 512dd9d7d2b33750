namespace Quarv;

/// <summary>Keeps the hunt of the police's interceptor.</summary>
public sealed class OnlineDriverAIController : ChaseRhythm;
