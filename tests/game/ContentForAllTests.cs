using System.Runtime.CompilerServices;
using Quarv.Content;

namespace Quarv.Tests;

/// <summary>Whatever test runs first finds what the game finds.</summary>
static class ContentForAllTests
{
    [ModuleInitializer]
    internal static void Fill() => Catalogue.Fill();
}
