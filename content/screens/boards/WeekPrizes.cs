using Quarv.Engine;
using static Quarv.Engine.Build;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>The prizes of finished weeks. They wait until nothing else covers the menu.</summary>
sealed class WeekPrizes : Widget
{
    const double Pause = 0.8;

    double covered;
    LeaderboardRewardPopup? Shown { get => field.Live(); set; }

    public WeekPrizes() => Contains(Live(() => Shown, popup => popup is null ? Gap() : new Moment(popup)));

    protected override void OnFrame()
    {
        if (Shown is { Object.Shown: true }) return;
        Shown = null;
        if (Cover.IsAnyOpen || MainMenu.Celebrates) covered = Clock.RealTime;
        else if (Clock.RealTime - covered > Pause) Shown = LeaderboardRewardPopup.Next;
    }

    /// <summary>The lamps go on over what was won.</summary>
    sealed class Moment : Cover
    {
        const float Rolls = 1.6f;

        readonly LeaderboardRewardPopup popup;
        readonly Gift prize;
        double began;
        bool hasFailed;

        public Moment(LeaderboardRewardPopup popup)
        {
            this.popup = popup;
            prize = LeaderboardRewardPopup.ForPlayer(popup.gift!);
            bool isCar = prize.type == "Car";
            Contains(new Drawing(0, 0, (painter, box) => painter.Fill(box, 0, Colours.Night)), new ImageBox(Limelight.Stage, 0, 0).Always(lamps => lamps.Opacity = Ease.Out((Age - 0.25f) / 0.5f)), isCar ? Gap() : new Drawing(0, 0, Rain), Screen(Centre(Column(Space.L,
                Middle(Say(popup.IsClans ? (Phrase)$"Your clan was #{prize.ranking}. Your share:" : $"You were #{prize.ranking} on leaderboard! You win this:", TextStyles.Title)),
                isCar ? new ImageBox(ResourceHandler.Get<Artwork>(RT.CarSpr, prize.value), 900, 506).Always(Roll) : Middle(Picture(prize.type == "Gold" ? Icons.Gold : Icons.Cash, 330, Metal)).High(420),
                Middle(isCar ? Say(CarNames.Of(prize.value), TextStyles.Display).AsWritten() : Amount()),
                Middle(Text("Nobody answers. The prize waits for you.", Colours.Warning).Always(text => text.Opacity = hasFailed ? 1 : 0)),
                Middle(Live(() => hasFailed, failed => Row(Space.M, [
                    .. failed ? [QuietButton("Later").Named("LeavePrize").Does(Leave).With(new Back(Leave)).Wide(260)] : (Widget[])[],
                    ActionButton("Claim", Icons.Trophy).Named("ClaimPrize").First().Does(Claim).Always(claim => claim.Interactable = !popup.IsAsking).Wide(360)])))))));
        }

        float Age => (float)(Clock.RealTime - began);

        protected override void OnEnabled()
        {
            base.OnEnabled();
            began = Clock.RealTime;
            Sound.Play(Assets.Load<Clip>("Sounds/menu/prize"));
        }

        Widget Amount() => new Counter(() => Age > 0.5f && int.TryParse(prize.value, out int amount) ? amount : 0, TextStyles.Display, Colours.Text);

        Color Metal => prize.type == "Gold" ? Colours.Gold : Colours.Cash;

        void Roll(ImageBox car)
        {
            float way = 1 - Ease.Out(Age / Rolls);
            (car.Moved, car.Opacity) = (new(way * 900, 0), 1 - way);
        }

        /// <summary>Each piece falls on a way of its own, over and over.</summary>
        void Rain(Painter painter, Box box)
        {
            var icon = prize.type == "Gold" ? Icons.Gold : Icons.Cash;
            for (int i = 0; i < 46; i++)
            {
                float own = i * 0.7548777f % 1, speed = 0.3f + 0.22f * (i * 0.618034f % 1), fallen = Age * speed - i * 0.5698403f % 1 * 1.15f;
                if (fallen < 0) continue;
                float side = 26 + 30 * (i * 0.733f % 1), x = box.X + box.W * (0.5f + (own - 0.5f) * 0.92f) + 24 * MathF.Sin(Age * 2 + i), y = box.Y - 60 + box.H * 1.1f * (fallen % 1.15f);
                painter.Icon(icon, Box.Around(new(x, y), side / 2), Metal.At(0.85f * Math.Clamp(2.4f - 2 * (y - box.Y) / box.H, 0, 1)));
            }
        }

        /// <summary>The server offers it again as soon as it answers.</summary>
        void Leave() => popup.Object.Active = false;

        async void Claim()
        {
            hasFailed = false;
            var won = await popup.Claim();
            hasFailed = won is null && popup.Object.Shown;
            if (won is null) return;
            Cues.Heard(Cue.Coin);
            if (won.type == "Car" && GarageManager.Instance is { } garage) garage.Run(Celebrate(garage, won.value));
        }

        static async Routine Celebrate(GarageManager garage, string car)
        {
            garage.ShowCar(car);
            while (garage.IsChanging) await Wait.Frame;
            garage.garageStoreManager?.carPurchasedAnim?.CarPurchased();
        }
    }
}
