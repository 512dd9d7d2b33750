using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The same options from the menu, with the hall beside them to judge the picture by.</summary>
sealed class OptionsPage() : HallPage("Options", Row(Space.L, At(0, 0, new OptionsSheet().Wide(1000).High(800)), new FreePart()));
