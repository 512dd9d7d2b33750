/*
 * Races a thousand changes of cash and one world frame with the achievements' object switched off
 * against the same with it switched on.
 */
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>Money changes a thousand times in a frame, while all achievements watch and while none does.</summary>
static class FeatBench
{
    const int Changes = 1000;

    public static void Run()
    {
        Prefstore.Store = new();
        int turn = 0;
        void Change()
        {
            // The values run 5001 to 5006, then 5000, and round again, so no assignment repeats
            // the one before and each is a real change.
            for (int i = 0; i < Changes; i++) Database.Instance.Cash = 5000 + ++turn % 7;
            World.Frame();
        }

        SceneObject home = new("Achievements");
        home.Add(new AchievementManager { Achievements = Feats.All() });
        World.Frame();
        Race.Run($"{Changes} changes of cash", Changes,
            ("nobody watches", () =>
            {
                home.Active = false;
                Change();
            }),
            ("all achievements watch", () =>
            {
                home.Active = true;
                Change();
            }));
    }
}
