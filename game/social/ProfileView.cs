using Quarv.Engine;

namespace Quarv;

/// <summary>The card of one player. It is made anew for each showing.</summary>
public sealed class ProfileView : Component;
