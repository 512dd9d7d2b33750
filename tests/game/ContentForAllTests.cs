using System.Runtime.CompilerServices;
using Quarv.Content;

namespace Quarv.Tests;

/// Whatever test runs first finds what the game finds.
static class ContentForAllTests
{
    [ModuleInitializer]
    internal static void Fill() => Catalogue.Fill();
}
