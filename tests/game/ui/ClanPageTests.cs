using Quarv.Content;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Tests;

public sealed class ClanPageTests : WorldTest
{
    const int Small = 24;

    [Fact]
    public void Every_emblem_can_be_told_from_all_others_over_a_car()
    {
        byte[][] all = [.. Enumerable.Range(0, ClanEmblems.Count).Select(i => Paint(ResourceHandler.Get<Artwork>(RT.ClanIcons, $"{i}")!))];
        // Clans keep the number of theirs: there may be more, and never less.
        Assert.True(all.Length >= 41);
        for (int i = 0; i < all.Length; i++)
        {
            Assert.InRange(all[i].Average(part => part / 255f), 0.15f, 0.8f);
            for (int other = 0; other < i; other++)
                Assert.True(all[i].Zip(all[other], (a, b) => Math.Abs(a - b) / 255f).Average() > 0.08f, $"{i} looks like {other}.");
        }
    }

    static byte[] Paint(Artwork emblem)
    {
        using SKBitmap picture = new(new SKImageInfo(Small, Small, SKColorType.Alpha8));
        picture.Erase(SKColors.Transparent);
        using (SKCanvas canvas = new(picture)) emblem.Onto(canvas, Small, Small);
        return picture.Bytes;
    }

    [Fact]
    public void Whom_one_does_not_want_to_hear_is_silent_in_the_clan_too()
    {
        Database.Instance.MutedPlayers = ["7"];
        ClanChat chat = new();
        foreach (string player in (string[])["7", "8"]) chat.NewMessage(new() { playerId = player, message = "Hello" });
        Assert.Equal("8", Assert.Single(chat.messages).playerId);
    }

    [Theory]
    [InlineData("ger", "Germany")]
    [InlineData(" UNITED K", "United Kingdom")]
    [InlineData("emir", "United Arab Emirates")]
    [InlineData("", "International")]
    [InlineData("xyz", null)]
    public void A_country_is_found_by_its_first_letters(string letters, string? first) => Assert.Equal(first, CountryDialog.Find(letters).FirstOrDefault());
}
