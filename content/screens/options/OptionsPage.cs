using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The same options from the menu.</summary>
sealed class OptionsPage() : MenuPage("Options", At(0.5f, 0, new OptionsSheet().Wide(1040)));
