using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Once it is known where somebody begins to walk, stands or sits, he takes the colours that are least like those of all round him.</summary>
sealed class NobodysDouble(PersonBody who, Func<Palette> draw, Action<Palette> wear) : Component
{
    const int Draws = 60;

    /// <summary>Metres. Who stands next to him counts most, but they walk about, so all who are there count a little.</summary>
    const float Near = 30, Next = 0.01f;

    protected override void OnFrame()
    {
        Enabled = false;
        wear(LeastAlike(who, Object.Position, who.Outfit, draw));
    }

    /// <param name="who">A body, or one who sits somewhere.</param>
    public static Palette LeastAlike(object who, Vector3 place, Outfit outfit, Func<Palette> draw)
    {
        var afoot = Regard.All.Where(other => !ReferenceEquals(other, who))
            .Select(other => (other.Outfit, other.Colours, Weight: Weight(other.Object.Position)));
        var seated = Company.Seated.Where(other => !ReferenceEquals(other.One, who))
            .Select(other => (other.One.Who.Person.Outfit, other.One.Colours, Weight: Weight(other.Place)));
        (Outfit Outfit, Palette Colours, float Weight)[] others = [.. afoot, .. seated];
        return others.Length == 0 ? draw() : Enumerable.Range(0, Draws).Select(_ => draw()).MinBy(Doubles)!;

        float Weight(Vector3 other) => 1 / (Next + Vector3.DistanceSquared(other, place) / (Near * Near));

        float Doubles(Palette colours)
        {
            float all = 0;
            foreach (var other in others)
            {
                float alike = Alike(outfit, colours, other.Outfit, other.Colours);
                // One who is like him in all is worse than many who are in something.
                all += other.Weight * alike * alike * alike * alike;
            }
            return all;
        }
    }

    /// <summary>From 0 to 2.5: the colour of what one sees first, the head, and a little the legs.</summary>
    static float Alike(Outfit outfit, Palette colours, Outfit other, Palette others)
    {
        float head = Away(colours.Skin, others.Skin) + Away(colours.Hair, others.Hair) + (outfit.Hair == other.Hair && outfit.Hat == other.Hat ? 0 : 0.15f);
        return Same(Away(Main(outfit, colours), Main(other, others)), 0.2f) + Same(head, 0.5f) + Same(Away(colours.Legs, others.Legs), 0.2f) / 2;

        static Vector3 Main(Outfit outfit, Palette colours) => outfit.Top == Top.None ? colours.Legs : colours.Top;
        static float Same(float away, float plain) => MathF.Max(0, 1 - away / plain);
    }

    /// <summary>As the eye sees it: dark colours differ more than their light does.</summary>
    static float Away(Vector3 one, Vector3 other) => Vector3.Distance(Vector3.SquareRoot(one), Vector3.SquareRoot(other));
}
