using System.Numerics;

namespace Quarv.Stages;

/// <summary>The city on its hills, and what lies round the bay.</summary>
abstract class BayStage : ValleyStage
{
    protected override string Scene => Constants.SFDay;
}

sealed class BayAir : BayStage
{
    protected override void Look()
    {
        From("city", -300, 500, 260, 40, -520);
        From("mouth", 300, -300, 190, -760, 300);
        From("head", 300, -760, 170, 820, 100);
        From("lookout", -372, 868, 6, -200, -300, 20);
        From("terrace", -391, 830, 2.4f, -345, 803, 10);
    }
}

sealed class BayHill : BayStage
{
    protected override void Look()
    {
        Drive("down", "Pier Street", 420, way: 1);
        Drive("up", "Bell Street", 300, way: -1);
        Drive("along", "Crown Street", 520);
        From("roofs", -250, -300, 40, 60, -600);
        From("tram", -319.5f, -84, 1.9f, -311, -97, 1);
        From("rails", -313, -104, 2.5f, -310, -140, 3);
        Drive("cable", "Cable Street", 160);
    }
}

sealed class BaySerpentine : BayStage
{
    protected override void Look()
    {
        From("below", -50, -540, 5, -50, -450, 2);
        Drive("down", "Crooked Street", 12, 1.5f);
        From("air", -90, -560, 45, -50, -455);
    }
}

sealed class BayBridge : BayStage
{
    protected override void Look()
    {
        Drive("deck", "Bridge Motorway", 900, 2.4f);
        From("shore", -640, -50, 3, -760, 300, 20);
        From("side", -500, 60, 50, -770, 300, 10);
    }
}

sealed class BayPier : BayStage
{
    protected override void Look()
    {
        From("fair", 153, -64, 2, 165, 40, 9);
        From("rides", 157, 13, 2.2f, 141, 34, 3);
        From("quay", -72, -89, 2.2f, 30, -93, 2);
    }
}

sealed class BayCoast : BayStage
{
    protected override void Look()
    {
        Drive("road", "Coast Road", 160);
        Drive("hairpin", "Lookout Road", 200);
        From("village", 200, 400, 14, 420, 480, 3);
        Drive("gardens", "Harbour Road", 480);
        From("huts", 572, 107, 2, 580, 117, 1.2f);
        From("quay-end", -400, 0, 32, -480, -75, 0);
        From("harbour", 572, 112, 4, 650, 36, 0);
    }
}

sealed class BayNight : BayStage
{
    protected override string Scene => Constants.SFNight;

    protected override void Look()
    {
        From("lights", -60, 300, 60, -40, -540);
        Drive("street", "Pier Street", 420);
        From("pier", 157, 13, 2.2f, 141, 34, 3);
        From("bridge", -560, 40, 30, -770, 300, 30);
    }
}

/// <summary>Where one begins, and the way down to the quay.</summary>
sealed class BayRide : NewTownRide
{
    protected override string Map => Constants.SFDay;
}
