using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What is given without asking for much.</summary>
sealed class GiftsPage() : MenuPage("Free gifts", Panel(new VisitedPages()));
