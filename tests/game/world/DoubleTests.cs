using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class DoubleTests : WorldTest
{
    public DoubleTests() => Catalogue.Fill();

    /// <summary>All are made from one model, and stand at the beginning of their way only after they have been dressed.</summary>
    [Fact]
    public void Nobody_in_a_street_meets_his_double()
    {
        const int people = 24;
        const float apart = 2.5f, near = 20;
        var model = Assets.Load<Template>("Blueprints/AIThings/woman_2")!;
        List<PersonBody> all = [];
        for (int i = 0; i < people; i++)
        {
            SceneObject[] way = [new("Waypoint") { Position = new(0, 0, apart * i) }, new("Waypoint") { Position = new(0, 0, 500) }];
            all.Add(model.Create(null, walker => walker.Add(new FollowPathRepeatly { waypoints = [.. way] })).Get<PersonBody>()!);
            if (i % 3 == 0) World.Frame();
        }
        World.Frame();
        for (int i = 0; i < people; i++)
            for (int k = i + 1; k < people && apart * (k - i) < near; k++)
            {
                Palette one = all[i].Colours, other = all[k].Colours;
                bool isNext = k - i < 3;
                Assert.False(one.Top == other.Top && (isNext || one.Skin == other.Skin && one.Hair == other.Hair), $"{i} and {k}: {one.Top}, {one.Skin}, {one.Hair}");
            }
    }

    /// <summary>Without a choice all would wear the first colours.</summary>
    [Fact]
    public void Those_who_sit_at_neighbouring_tables_wear_other_colours()
    {
        var guest = PersonModel.Like("woman_1", new() { Hair = Hair.Bun });
        for (int i = 0; i < 4; i++)
        {
            Random dice = new(1);
            Palette Draw() => Cast.Other(guest.Person.Colours, dice);
            new SceneObject("Table") { Position = new(4 * i, 0, 0) }.Add(new Company([new(guest, Draw(), _ => new(), default, 0) { Draw = Draw }], 75));
        }
        World.Frame();
        Assert.Equal(4, Company.Seated.Select(guest => guest.One.Colours.Top).Distinct().Count());
    }
}
