namespace Quarv;

/// Keeps the hunt of the police's interceptor.
public sealed class OnlineDriverAIController : ChaseRhythm;
