using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Fields between bent borders, each with a rim of grass that the plough leaves; where the corn is cut lie bales.</summary>
public sealed class Acres(Site site)
{
    public const float Rim = 1.7f;

    public void Sow(Blocks blocks, PathsD area)
    {
        PathsD all = [];
        foreach (var (piece, number) in Parcels.Of(area))
        {
            var crops = number % 2 == 0 ? Paving.Crops : Paving.Across;
            var crop = crops[(number % crops.Length + crops.Length) % crops.Length];
            var sown = piece.Grow(-Rim);
            blocks.Floor(sown, crop);
            all.AddRange(sown);
            if (crop.Look.Colour.Equals(Paving.Stubble.Look.Colour)) blocks.Rows(sown, 17, 23, foot => site.Props.Add(CountryThings.Bale, foot, 3 * site.Dice.NextSingle()));
        }
        blocks.Floor(area.Minus(all), Paving.Grass);
        new Parcels(site, area, ploughed: true).Grow();
    }
}
