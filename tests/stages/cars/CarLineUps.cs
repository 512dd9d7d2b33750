using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>A dozen cars with their names, in the order of the shop; then from behind, as their drivers see them.</summary>
abstract class CarLineUp : CarStage
{
    const int Each = 12, Columns = 4;
    const float Apart = 5.2f, Behind = 6.2f;

    readonly int number;

    protected CarLineUp(int number)
    {
        this.number = number;
        Step("Look from behind", robot =>
        {
            robot.Picture("front");
            foreach (var old in Scenes.Active.Roots.Where(thing => thing.Name is not ("Ground" or "Eye" or "Scripts")).ToList()) old.Destroy();
            robot.Wait(0.1f);
            Show(12);
            robot.Wait(0.3f);
        });
    }

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        Show(180 + 34);
        Look(new(0, 0, -0.5f), 27, 0, 40, 18.5f);
    }

    void Show(float heading)
    {
        SceneObject canvas = new("Canvas");
        List<Widget> names = [];
        foreach (var (id, i) in GameConfigs.carOrders.Skip((number - 1) * Each).Take(Each).Select((id, i) => (id, i)))
        {
            int row = i / Columns;
            var car = Park(id, new((i % Columns - 1.5f) * Apart, 0, (row - 1) * Behind), heading).Object;
            names.Add(Strong(CarNames.Of(id)).With(new WorldLabel(car, new(0, -0.9f, -2.7f)) { Near = 400, Far = 800 }));
        }
        canvas.Put(new Canvas(0, Overlay([.. names])));
    }
}

sealed class Cars1() : CarLineUp(1);
sealed class Cars2() : CarLineUp(2);
sealed class Cars3() : CarLineUp(3);
sealed class Cars4() : CarLineUp(4);
sealed class Cars5() : CarLineUp(5);
sealed class Cars6() : CarLineUp(6);
sealed class Cars7() : CarLineUp(7);
sealed class Cars8() : CarLineUp(8);
sealed class Cars9() : CarLineUp(9);
sealed class Cars10() : CarLineUp(10);
sealed class Cars11() : CarLineUp(11);
sealed class Cars12() : CarLineUp(12);
sealed class Cars13() : CarLineUp(13);
sealed class Cars14() : CarLineUp(14);
sealed class Cars15() : CarLineUp(15);
sealed class Cars16() : CarLineUp(16);
sealed class Cars17() : CarLineUp(17);
sealed class Cars18() : CarLineUp(18);
