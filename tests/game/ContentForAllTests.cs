using System.Runtime.CompilerServices;
using Quarv.Content;

namespace Quarv.Tests;

/// <summary>Each test finds what the game finds at its first start, whatever another has put in its place.</summary>
static class ContentForAllTests
{
    [ModuleInitializer]
    internal static void Fill()
    {
        Catalogue.Fill();
        WorldTest.BeginAnew = () =>
        {
            Catalogue.Fill();
            Prefstore.Store = new();
            SafeDateTime.Trust(DateTime.UtcNow);
        };
    }
}
