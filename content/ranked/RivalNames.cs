namespace Quarv.Content;

/// <summary>What those call themselves whom the game sends into a ranked race. Nobody's names.</summary>
static class RivalNames
{
    public static readonly IReadOnlyList<string> All = [.. """
        Apex, Kerbside, Lateshift, Marble, Tarmac, Quiet, Oversteer, Pebble, Brisk, Hairpin, Lanternfish, Mossy, Clutch, Tumble, Velvet, Gravel,
        Nimbus, Sprocket, Biscuit, Redline, Driftwood, Camber, Ember, Slipstream, Tinker, Chicane, Maplewood, Rumble, Saffron, Gearbox, Plum,
        Otterly, Halfmoon, Juniper, Vento, Cobble, Paprika, Torque, Willow, Sundial, Ripple, Thimble, Wobble, Kestrel, Lugnut, Cinder, Drizzle,
        Moonroof, Hazel, Fidget, Throttle, Nutmeg, Quarter, Pistachio, Stutter, Tailwind, Umber, Vinyl, Waffle, Yonder, Zigzag, Almond, Bumper,
        Cricket, Dusty, Echo, Fender, Glimmer, Hubcap, Inkwell, Jolt, Kettle, Lilac, Muffin, Nectar, Octane, Pickle, Quill, Rivet, Sorrel,
        Tangent, Upshift, Vesper, Whistle, Yarrow, Zest, Anchor, Bramble, Cassette, Dimple, Exhale, Feather, Gasket, Heather, Icicle, Jigsaw,
        Kindle, Ladder, Mango, Noodle, Oatmeal, Piston, Quartz, Raisin, Spindle, Teapot, Undertow, Vapour, Walnut, Yoghurt, Zipper, Acorn, Buckle,
        Carousel, Doodle, Easel, Fern, Gusto, Hiccup, Ivory, Jasmine, Knot, Lemonade, Mitten, Nook, Onyx, Pancake, Quench, Ratchet, Sandal,
        Toffee, Upbeat, Violet, Wicker, Yawn, Zephyr, Axle, Bonnet, Copper, Dynamo, slowpoke, latebraker, wetline, notmyfault, sideways, offline,
        nobrakes, halfasleep, coldtyres, bluedoor, oldmap, tworight, leftlane, longroad, thatguy, badparking, lastlight, softshoulder, nightbus,
        roundabout,
        Late Brakes, Cold Tyres, Second Gear, Left Again, Salt Road, Blue Hour, Wet Line, Slow Sunday, Third Coffee, No Mirrors, Long Way Home,
        Spare Wheel, Half Tank, Loose Gravel, Red Kerb, Early Bird Jo, Paper Plane, Window Seat, Last Exit, Two Lanes, Warm Engine, Fog Lamp,
        Tiny Garage, Wide Load, Lost Key, Soft Brakes, Old Clutch, Fast Enough, Mind The Gap, Out Of Road, Borrowed Car, Dry Line, Open Roof,
        Green Wave, Flat Out Fred, Quiet Town, Mountain Milk, Rain Dance, Pocket Map, Tin Lunchbox, Low Sun, Full Moon Mo, Noisy Fan, Sharp Left,
        Gentle Giant, Broken Radio, Cherry Stone, Night Baker, Dad Shoes, Hot Soup, Cat On Bonnet,
        apex91, Pebble7, lukka22, Brisk404, mira88, toto13, Kerb55, jonna3, hairpin9, vex77, Nilo12, sunny64, Rook31, tiko5, marv1n8, ella2000,
        Gravel17, ozzo42, pinar06, dash99, Lio1987, wren16, bex303, Tarn4, kuba71, fizz10, Yola25, mudd3r2, quokka8, Sanne19, river66, zed500,
        olli34, Petra73, nomad18, Hugo120, juno15, taz0r1, blip21, Minty48, rasp11, cove27, Umi360,
        새벽길, 느린토끼, 바람골목, 빨간우산, 夜風, あさやけ, のんびり号, 坂道, 青空快递, 慢慢来, 小石子, 末班车
        """.Split(',', StringSplitOptions.TrimEntries)];
}
