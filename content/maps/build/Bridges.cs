using System.Numerics;

namespace Quarv.Content;

/// <summary>A tied arch over water: deck with footways, railings, two ribs and their hangers.</summary>
public sealed class Bridges(Site site)
{
    readonly CityMesh mesh = site.Mesh;
    readonly RoadNetwork network = site.Network;

    const float ArchHeight = 15, Panel = 4, Onto = 5;

    /// <summary>Metres by which the beam that holds the cables stands out beyond the deck.</summary>
    const float Ledge = 1.55f;

    /// <summary>What stands in water goes down to here.</summary>
    const float Bed = -8;

    /// <summary>Where a deck stands so high, lorries pass below its girders.</summary>
    const float Passes = 5.6f;

    /// <summary>Over less water no arch is needed.</summary>
    const float ShortSpan = 40;

    static readonly Facing Steel = Facing.Plain(0xF1EFEA, 0.25f);
    static readonly Facing Shade = Facing.Plain(0x6A6E68);
    static readonly Facing Concrete = Facing.Plain(0xBDB7AB);
    static readonly Facing Cast = Facing.Plain(0xD3D1C8, 0.1f), Joint = Facing.Plain(0x8C8D88), Plinth = Facing.Plain(0xA39F95), Cable = Facing.Plain(0xC9D0D3, 0.5f),
        Beam = Facing.Plain(0xB4B2A8, 0.1f), Tube = Facing.Plain(0x56636B, 0.4f), Rubber = Facing.Plain(0x23272A), Light = Facing.Plain(0xA8D8FF, 0, 3), Lit = Facing.Plain(0xFFE6B8, 0, 3);

    /// <summary>The red lamp on a tower's tip, for whoever flies.</summary>
    static readonly PropKind Beacon = new("tower beacon",
        [.. Prop.Parts(new Form(900, pen => pen.Box(0, 0, 0, 0.7f, 0.9f, 0.7f, Facing.Plain(0xFF3C28, 0, 4), 0.7f, 0.7f))), Prop.Halo(new(0, 0.8f, 0), 3000, new(255, 60, 40, 255))]);

    public void Build()
    {
        foreach (var strip in network.Strips.Where(s => s.Span.To > s.Span.From && s.Edge.Over != Over.Tunnel))
        {
            bool elevated = strip.Edge is { Over: Over.Deck, Kind: RoadKind.Street };
            if (elevated) new Viaduct(site).Carry(strip);
            else if (strip.Edge.Over == Over.Deck) Piers(strip);
            else if (strip.Span.To - strip.Span.From > RoadSizes.Suspended) new SuspensionBridge(site, strip).Build();
            else if (strip.Span.To - strip.Span.From > RoadSizes.LongSpan && site.Plan.HasStoneBridges) new StoneBridge(site, strip).Build();
            else if (IsHeldByCables(strip)) Pylons(strip);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                Side(strip, side);
        }
    }

    void Side(Strip strip, int side)
    {
        var (from, to) = strip.Span;
        int panels = (int)MathF.Round((to - from) / Panel);
        float bank = MathF.Min(strip.Banks.From, strip.Banks.To);
        float kerb = strip.HalfWidth, edge = kerb + RoadSizes.WalkOf(strip.Edge);
        var pen = new PropPen(mesh, Vector3.Zero);
        var (rim, below) = strip.Edge switch
        {
            { Over: Over.Deck, Kind: RoadKind.Street } => (Concrete, Shade),
            { Over: Over.Deck } => (Concrete, Concrete),
            _ => to - from > RoadSizes.Suspended ? (SuspensionBridge.Girder, SuspensionBridge.Below) : (Steel, Concrete),
        };
        for (int i = 0; i < panels; i++)
        {
            float a = from + (to - from) * i / panels, b = from + (to - from) * (i + 1) / panels;
            Vector3 P(float along, float right, float up) =>
                CityMesh.Up(strip.At(along, right * side).Position, Deck(strip, along) + up);
            float walk = RoadSizes.KerbHeight;
            Walk(a, b, walk);
            // On land it goes on below the slabs there, so that no gap opens.
            if (i == 0) Walk(MathF.Max(a - Onto, 0), a, walk - 0.02f);
            if (i == panels - 1) Walk(b, MathF.Min(b + Onto, strip.Length), walk - 0.02f);
            mesh.Drive(P(a, kerb, walk), P(a, edge, walk), P(b, edge, walk), P(b, kerb, walk), GroundKind.Concrete);
            Face(P(a, kerb, 0), P(a, kerb, walk), P(b, kerb, walk), P(b, kerb, 0), Concrete, side);
            bool solid = strip.Edge.Over == Over.Deck && strip.Rise((a + b) / 2) < RoadSizes.Headroom;
            float foot = solid ? -RoadSizes.Headroom - 0.6f : -1;
            Face(P(a, edge, walk), P(a, edge, foot), P(b, edge, foot), P(b, edge, walk), rim, side);
            Face(P(a, edge, -1), P(a, 0, -1), P(b, 0, -1), P(b, edge, -1), below, side);

            if (strip.Edge.Over == Over.Deck && strip.Edge.Kind != RoadKind.Street && strip.Rise(a) > Passes && strip.Rise(b) > Passes) Underside();

            site.Props.Row(Fences.Parapet, P(a, edge - 0.15f, walk), P(b, edge - 0.15f, walk), 2);
            if (IsHeldByCables(strip)) Girder(i == 0, i == panels - 1);

            // It lies on girders with beams between them; lamps hang there for whoever passes below.
            void Underside()
            {
                const float deep = 0.65f, half = 0.28f;
                foreach (float at in (ReadOnlySpan<float>)[0.12f, 0.38f, 0.64f, 0.9f]) Under(a, b, at * edge - half, at * edge + half, deep);
                if (i % 2 == 0) Under(a, a + 0.35f, 0, 0.9f * edge, 0.4f);
                if (i % 5 != 2) return;
                float lamp = 0.51f * edge;
                Under((a + b) / 2 - 0.8f, (a + b) / 2 + 0.8f, lamp - 0.2f, lamp + 0.2f, 0.16f, Tube);
                Under((a + b) / 2 - 0.7f, (a + b) / 2 + 0.7f, lamp - 0.14f, lamp + 0.14f, 0.19f, Lit);
                site.Lamps.Add(new(mesh.On(strip.At((a + b) / 2, lamp * side).Position, 0), new(0.8f, 0.62f, 0.4f), 7, Halo: false));
            }

            void Under(float from, float to, float inner, float outer, float deep, Facing? look = null)
            {
                float low = -1 - deep;
                var s = look ?? Beam;
                Fine(P(from, outer, low), P(from, inner, low), P(to, inner, low), P(to, outer, low));
                Fine(P(from, outer, -1), P(from, outer, low), P(to, outer, low), P(to, outer, -1));
                Fine(P(from, inner, low), P(from, inner, -1), P(to, inner, -1), P(to, inner, low));
                if (to - from > Panel - 1) return;
                Fine(P(from, inner, low), P(from, outer, low), P(from, outer, -1), P(from, inner, -1));
                Fine(P(to, outer, low), P(to, inner, low), P(to, inner, -1), P(to, outer, -1));

                void Fine(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
                {
                    if (side > 0) site.Detail.Quad(a, b, c, d, s); else site.Detail.Quad(d, c, b, a, s);
                }
            }

            // A beam runs along the edge of the deck, and the cables stand on it.
            void Girder(bool begins, bool ends)
            {
                const float top = -0.06f, under = -1.5f, lip = 0.2f;
                float outer = edge + Ledge;
                Face(P(a, edge, top), P(a, outer - lip, top), P(b, outer - lip, top), P(b, edge, top), Beam, side);
                Face(P(a, outer - lip, top), P(a, outer - lip, top + lip), P(b, outer - lip, top + lip), P(b, outer - lip, top), Beam, -side);
                Face(P(a, outer - lip, top + lip), P(a, outer, top + lip), P(b, outer, top + lip), P(b, outer - lip, top + lip), Cast, side);
                Face(P(a, outer, top + lip), P(a, outer, under), P(b, outer, under), P(b, outer, top + lip), Cast, side);
                Face(P(a, outer, under), P(a, edge, -1), P(b, edge, -1), P(b, outer, under), Beam, side);
                if (begins) Face(P(a, edge, top), P(a, edge, under), P(a, outer, under), P(a, outer, top + lip), Cast, side);
                if (ends) Face(P(b, outer, top + lip), P(b, outer, under), P(b, edge, under), P(b, edge, top), Cast, side);
            }

            void Walk(float from, float to, float up)
            {
                if (to - from < 0.1f) return;
                float tile = Paving.Slabs.Tile;
                Vector3 p = P(from, kerb, up), q = P(from, edge, up), r = P(to, edge, up), s = P(to, kerb, up);
                if (side > 0) mesh.Quad(p, q, r, s, Paving.Slabs.Look, new Vector2(kerb, from) / tile, new Vector2(edge, to) / tile);
                else mesh.Quad(s, r, q, p, Paving.Slabs.Look, new Vector2(kerb, to) / tile, new Vector2(edge, from) / tile);
            }

            if (to - from is < ShortSpan or > RoadSizes.LongSpan || strip.Edge.Over == Over.Deck) continue;
            Vector3 low = P(a, kerb + 0.5f, 0) with { Y = bank + Arch(i, panels) }, high = P(b, kerb + 0.5f, 0) with { Y = bank + Arch(i + 1, panels) };
            pen.Bar(low, high, 0.85f, Steel);
            if (i > 0 && i % 2 == 0)
            {
                pen.Thread(0.09f, Steel, [P(a, kerb + 0.5f, 0), low]);
                if (side > 0 && i > panels / 5 && i < panels * 4 / 5) pen.Bar(low, P(a, -kerb - 0.5f, 0) with { Y = low.Y }, 0.45f, Steel);
            }
        }
    }

    bool IsHeldByCables(Strip strip) => strip.Edge.Over == Over.Bridge && strip.Span.To - strip.Span.From is > RoadSizes.LongSpan and <= RoadSizes.Suspended && !site.Plan.HasStoneBridges;

    void Piers(Strip strip)
    {
        for (float s = 14; s < strip.Length - 10; s += 14)
        {
            float high = strip.Rise(s);
            var (p, forward) = strip.At(s, 0);
            var across = new Vector2(forward.Y, -forward.X);
            if (high < RoadSizes.Headroom || ((float[])[-7, -3.5f, 0, 3.5f, 7])
                .Any(o => network.IsRoad(p + across * o) || network.IsRoad(p + forward * o * 0.4f))) continue;
            var pen = new PropPen(mesh, mesh.On(p, 0), MathF.Atan2(forward.X, forward.Y));
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Lathe(side * strip.HalfWidth * 0.6f, 0, 12, Concrete, (0.7f, 0), (0.7f, high - 1));
            pen.Box(0, high - 1.7f, 0, strip.HalfWidth * 2, 0.8f, 1.6f, Concrete, bottom: true);
        }
    }

    /// <summary>Two needles on spread legs that carry the deck on fans of cables; they are the sign one steers by. Whoever sees no more than a tip above
    /// the roofs sees the cables leave it on both sides.</summary>
    void Pylons(Strip strip)
    {
        const float tall = 90, fork = 58, plate = 6, leg = 3.2f, needle = 3.5f, slim = 0.62f;
        const int cables = 9;
        var (from, to) = strip.Span;
        PropPen pen = new(mesh, Vector3.Zero), fine = new(site.Detail, Vector3.Zero);
        float span = to - from, edge = strip.HalfWidth + RoadSizes.Pavement + 1.2f;
        foreach (float share in (ReadOnlySpan<float>)[0.22f, 0.78f])
        {
            float at = from + span * share, heading = strip.Heading(at), deck = Deck(strip, at), knee = deck + 2;
            Vector3 P(float along, float right, float up) => CityMesh.Up(strip.At(along, right).Position, up);
            float Half(float up) => needle / 2 * float.Lerp(1, slim, (up - fork) / (tall - fork));
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Vector3 Leg(float up, float off = 0) => P(at + off, side * edge * MathF.Min((fork - up) / (fork - knee), 1), up);
                pen.Bar(Leg(deck - 1), Leg(knee), leg, Cast);
                pen.Bar(Leg(knee), Leg(fork), leg, Cast);
                // It was cast metre by metre: one sees the joints, and a plinth at the height of the deck.
                for (float up = deck + plate; up < fork - 4; up += plate) fine.Bar(Leg(up), Leg(up + 0.12f), leg + 0.07f, Joint);
                PropPen plinth = new(mesh, Leg(deck - 1), heading);
                plinth.Box(0, -0.8f, 0, 4.3f, 3.7f, 4.3f, Plinth, 0.96f, 0.96f);
                plinth.Box(0, 2.9f, 0, 4.5f, 0.3f, 4.5f, Joint, 0.94f, 0.94f);
                Pier(strip.At(at, side * edge).Position, heading, deck - 1.6f);
                site.Block(strip.At(at, side * edge * 0.97f).Position, heading, leg, leg, Bed, 20);
                for (int i = 1; i <= cables; i++)
                    foreach (int way in (ReadOnlySpan<int>)[-1, 1])
                    {
                        float end = at + way * i * span * 0.03f, top = tall - 2 - (cables - i) * 2.4f;
                        Vector3 high = P(at + way * Half(top) * 0.8f, side * Half(top) * 0.8f, top), low = P(end, side * (edge - 0.35f), Deck(strip, end) + 0.1f),
                            along = Vector3.Normalize(high - low);
                        pen.Thread(0.2f, Cable, [high, low]);
                        // Each ends in a steel tube with a rubber collar, held by a bracket that stands out beyond the railing.
                        fine.Bar(low, low + 2 * along, 0.28f, Tube);
                        fine.Bar(low + 1.95f * along, low + 2.2f * along, 0.34f, Rubber);
                        fine.Bar(low + 0.5f * along, low + 0.58f * along, 0.38f, Cable);
                        fine.Bar(high - 1.3f * along, high, 0.38f, Cast);
                        PropPen block = new(site.Detail, low, strip.Heading(end));
                        block.Box(0, -0.3f, 0, 0.8f, 0.34f, 1.1f, Cast, 0.8f, 0.8f);
                        foreach (int cheek in (ReadOnlySpan<int>)[-1, 1]) block.Box(cheek * 0.17f, -0.1f, 0, 0.06f, 0.5f, 0.7f, Tube, 1, 0.5f);
                    }
                // By night a line of light runs up each leg.
                foreach (float off in (ReadOnlySpan<float>)[-leg / 2 - 0.06f, leg / 2 + 0.06f]) pen.Bar(Leg(deck + 2.4f, off), Leg(fork - 5, off), 0.3f, Light);
            }
            pen.Bar(P(at, -edge, deck - 2.6f), P(at, edge, deck - 2.6f), 2.4f, Cast);

            PropPen mast = new(mesh, P(at, 0, 0), heading);
            mast.Box(0, fork - 4, 0, needle, 4, needle, Cast, bottom: true);
            mast.Box(0, fork, 0, needle, tall - fork, needle, Cast, slim, slim);
            mast.Box(0, tall, 0, needle * slim + 0.3f, 0.5f, needle * slim + 0.3f, Joint, bottom: true);
            site.Props.Add(Beacon, P(at, 0, tall + 0.5f), heading);
        }
    }

    /// <summary>What a tower stands on, hardly wider than itself: a broad footing would look like a raft beside it from the deck.</summary>
    void Pier(Vector2 middle, float heading, float top)
    {
        const float dry = WorldPlan.WaterLevel + 0.7f, wide = 5.2f;
        PropPen pen = new(mesh, CityMesh.Up(middle, 0), heading);
        pen.Box(0, Bed, 0, 4.2f, top - Bed, 4.2f, Cast);
        pen.Box(0, Bed, 0, wide, dry - Bed, wide, Plinth);
        pen.Box(0, dry, 0, wide + 0.5f, 0.4f, wide + 0.5f, Plinth, 0.9f, 0.9f, bottom: true);
        site.Block(middle, heading, wide, wide, Bed, dry + 0.4f);
        if (mesh.Ground(middle) < WorldPlan.WaterLevel) new Waters(site).Wash(middle, heading, wide, wide);
    }

    float Deck(Strip strip, float along) => strip.Height(along, mesh.Ground(strip.At(along, 0).Position));

    static float Arch(int i, int panels) { float t = 2f * i / panels - 1; return 0.2f + ArchHeight * (1 - t * t); }

    void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Facing s, int side)
    {
        if (side > 0) mesh.Quad(a, b, c, d, s); else mesh.Quad(d, c, b, a, s);
    }
}
