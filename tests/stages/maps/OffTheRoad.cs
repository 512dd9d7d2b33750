/*
 * Pictures of the country beside its roads and of squares in the metropolis. OffTheRoad changes
 * the shared WorldPicture in steps placed among its views, so their order decides which pictures
 * have snow. Squares mixes fixed plan points with fountains found on the map.
 */
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>What lies beside country roads, as whoever drives by sees it, in summer and under snow.</summary>
sealed class OffTheRoad : ValleyStage
{
    protected override void Look()
    {
        Step("day", _ => WorldPicture.Look = CountryLight.Day);
        Drive("farm", "Farm Road", 700, 2.6f);
        Drive("fields", "Field Road", 200, 2.6f);
        Drive("lake", "Lake Road", 240, 2.6f);
        Drive("orchard", "Orchard Road", 420, 2.6f);
        From("air", 60, -760, 60, 300, -1000);
        var copies = Scenes.FindAll<Scenery>().Single().Model.Copies;
        // A sight that is missing yields an all-zero matrix, whose M44 is 0 and not 1, so it is
        // skipped.
        foreach (string sight in (string[])["field barn", "windmill", "field chapel", "lookout tower", "field water tower"])
            if (copies.Where(copy => copy.Model is PropKind { Name: var name } && name == sight).Select(copy => copy.Pose).FirstOrDefault() is { M44: 1 } pose)
            {
                // The offset is in the sight's own frame, so each is seen from the same side; only
                // X and Z are used.
                var eye = Vector3.Transform(new(7, 0, -46), pose);
                From(sight.Replace(' ', '-'), eye.X, eye.Z, 2.4f, pose.Translation.X, pose.Translation.Z, 4);
            }
        Step("snow", _ => WorldPicture.Snow = 1);
        Drive("snow-farm", "Farm Road", 700, 2.6f);
        Drive("snow-fields", "Field Road", 200, 2.6f);
        From("snow-air", 60, -760, 60, 300, -1000);
        // Snow is shared state, so it is put back after the last picture.
        Step("thaw", _ => WorldPicture.Snow = 0);
    }
}

/// <summary>Squares of some towns, from where one crosses them on foot.</summary>
sealed class Squares : MapStage
{
    protected override string Scene => Constants.MetroCityMedium;

    protected override void Look()
    {
        foreach (var (name, from, to) in ((string, Vector2, Vector2)[])[("gardens", new(-470, -10), new(-370, 60)), ("opera", new(-40, -330), new(15, -270)), ("cinema", new(-380, -600), new(-440, -545))])
            View(name, Map.OnGround(from) + 2.6f * Vector3.UnitY, Map.OnGround(to) + 2 * Vector3.UnitY);
        // Props come first and named places last, so the first entry serves as the small fountain
        // and the last as the great one. An empty list would throw below.
        Vector3[] fountains = [.. Scenes.FindAll<Scenery>().Single().Model.Copies.Where(copy => copy.Model is PropKind { Name: "square fountain" }).Select(copy => copy.Position), .. Map.Places("Fountain").Select(place => Map.OnGround(place.Position))];
        foreach (var (name, at) in ((string, Vector3)[])[("small-fountain", fountains[0]), ("great-fountain", fountains[^1])])
            View(name, at + new Vector3(11, 2.6f, -9), at + 1.5f * Vector3.UnitY);
    }
}
