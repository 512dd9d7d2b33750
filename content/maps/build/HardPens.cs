using System.Numerics;

namespace Quarv.Content;

static class HardPens
{
    /// <summary>What hangs above lorries is only seen, and what is thinner than a step belongs to something thicker.</summary>
    const float Headroom = 3.5f, Step = 0.3f;

    /// <summary>A pen for buildings and other heavy things: what it draws holds cars up.</summary>
    public static PropPen Pen(this Site site, Vector3 foot, float heading = 0) => new(site.Mesh, foot, heading)
    {
        Harden = (outline, low, high) =>
        {
            float ground = outline.Max(site.Mesh.Ground);
            if (high - low > Step && low < ground + Headroom && high > ground + Step) site.Solids.Add(new(outline, low, high));
        },
    };
}
