using System.Numerics;
using Quarv.Content;

namespace Quarv.Tests;

public class SignBookTests
{
    [Theory]
    [InlineData("BIKE LIFT", Wares.Wheels)]
    [InlineData("Pier Arcade", Wares.Toys)]
    [InlineData("NOODLE BAR", Wares.Meals)]
    [InlineData("PANETTERIA LUME", Wares.Bread)]
    [InlineData("Surf & Turf", Wares.Meals)]
    [InlineData("Clockmaker", Wares.Glasses)]
    [InlineData("VIAJES AZUL", Wares.Pictures)]
    public void Windows_show_what_the_sign_says(string name, Wares sold) => Assert.Equal(sold, Trades.Of(name));

    [Theory]
    [InlineData("DONUTS", Advert.Ring)]
    [InlineData("AUTO VITO", Advert.Car)]
    [InlineData("EDICOLA 21", Advert.Paper)]
    [InlineData("Rosie's Flowers", Advert.Flower)]
    [InlineData("VIAJES AZUL", Advert.Journey)]
    [InlineData("Steam & Press", null)]
    public void Posters_show_what_the_name_sells(string name, Advert? shown) => Assert.Equal(shown, Adverts.Of(name));

    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void Every_town_has_several_posters(string world) =>
        Assert.InRange(new SignBook(Worlds.Of(world).Plan).Advertisers.Select(shop => shop.Advert).Distinct().Count(), 3, 99);

    [Fact]
    public void Neighbours_sell_different_things()
    {
        SignBook signs = new(BayPlan.Create());
        Random dice = new(7);
        List<(Vector2, int)> last = [];
        Wares? before = null;
        for (int i = 0; i < 500; i++)
        {
            var now = signs.WaresOf(signs.Shop(new(3.1f * i, 0), Vector2.UnitY, dice, last));
            Assert.NotEqual(before, now);
            before = now;
        }
    }

    /// <summary>Nobody reads the same name over the way.</summary>
    [Fact]
    public void Both_sides_of_a_street_have_different_names()
    {
        SignBook signs = new(EldergatePlan.Create());
        Random dice = new(7);
        List<(Vector2, int)> all = [];
        List<(float Along, float Name)> seen = [];
        for (float along = -300; along < 300; along += 4.1f)
        {
            float here = signs.Shop(new(along, 9), -Vector2.UnitY, dice, all), there = signs.Shop(new(along, -9), Vector2.UnitY, dice, all);
            Assert.DoesNotContain(seen, shop => along - shop.Along < 16 && (shop.Name == here || shop.Name == there));
            Assert.NotEqual(here, there);
            seen.AddRange([(along, here), (along, there)]);
        }
    }
}
