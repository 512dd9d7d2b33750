using Quarv.Engine;

namespace Quarv;

/// The card of one player. It is made anew for each showing.
public sealed class ProfileView : Component;
