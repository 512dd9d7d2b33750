using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One made sound: what it is called, how loud it is to be, and how to make it.</summary>
public sealed record Recipe(string Name, float Loudness, Func<Tape> Make, bool Loops = false, bool Stereo = false)
{
    /// <summary>Takes seconds to make.</summary>
    public bool IsMusic { get; init; }

    public Clip Cook() => Make().ToClip(Loudness, Stereo);
}

/// <summary>Every clip of the game with its loudness in LUFS: long sounds by their mean, short ones by their loudest 0.4 s.</summary>
public static class SoundBook
{
    public const float MusicLevel = -20, GarageLevel = -22, BedLevel = -30, SignalLevel = -19, MenuLevel = -25, CabinLevel = -28;

    public static readonly Recipe[] All =
    [
        new("impact/light", -20, () => Impacts.LightCrash()),
        new("impact/heavy", -14, () => Impacts.HeavyCrash(), Stereo: true),
        new("impact/splash", -18, () => Impacts.Splash(), Stereo: true),
        new("impact/scrape", -22, () => Impacts.Scrape(), Loops: true),
        .. FootSounds.All,
        new("car/door open", CabinLevel, Impacts.DoorOpen),
        new("car/door close", -23, Impacts.DoorClose),
        new("car/starter", -26, Impacts.Starter),
        new("car/gear", -29, Impacts.GearShift),
        new("car/brakes", -27, CarNoises.Brakes, Loops: true),
        new("car/reverse", -30, CarNoises.ReverseGear, Loops: true),
        new("car/nitro", -21, CarNoises.Nitro, Loops: true),
        new("car/blow off 1", -24, () => CarNoises.BlowOff(3)),
        new("car/blow off 2", -24, () => CarNoises.BlowOff(8)),
        .. ExhaustBangs.All.Select((make, number) => new Recipe($"car/exhaust {number}", -17, make)),
        new("car/turbo", -32, CarNoises.Turbo, Loops: true),
        new("car/roof", -26, CarNoises.RoofMotor),
        new("car/belt", -28, CarNoises.Belt),
        new("car/indicator on", -33, Indicator.On),
        new("car/indicator off", -35, Indicator.Off),
        .. SensorBeeps.All.Select(beep => new Recipe($"car/{beep.Name}", -25, beep.Make, Loops: true)),
        .. Horns.All.Select(horn => new Recipe($"horn/{horn.Name}", SignalLevel, horn.Make, Loops: true)),
        .. Sirens.All.Select(siren => new Recipe($"siren/{siren.Name}", SignalLevel, siren.Make, Loops: true)),
        new("place/drizzle", BedLevel - 3, () => Weather.Rain(0.15f), true, true),
        new("place/rain", BedLevel + 2, () => Weather.Rain(0.8f), true, true),
        new("place/rain on roof", BedLevel, () => Weather.RainOnRoof(), true, true),
        new("place/thunder", -22, () => Weather.Thunder(), Stereo: true),
        new("place/sea", BedLevel, () => Places.Sea(), true, true),
        new("place/city", BedLevel, () => Places.City(), true, true),
        new("place/wash", BedLevel + 5, WashSounds.Brushes, true, true),
        new("place/steam", BedLevel + 3, WashSounds.Steam, true, true),
        new("place/cows", BedLevel - 4, () => Valley.Cows(), true, true),
        new("place/brook", BedLevel - 3, () => Valley.Brook(), true, true),
        new("place/leaves", BedLevel - 3, () => Valley.Leaves(), true, true),
        new("place/birds", BedLevel - 4, () => Birds.Morning(), true, true),
        new("place/train", -19, () => TrainSounds.Rolls(), true),
        new("place/train brakes", -25, () => TrainSounds.Brakes()),
        new("place/bells", BedLevel + 8, () => Bells.Tower(), Stereo: true),
        new("place/gulls", BedLevel - 4, () => Birds.Gulls(), true, true),
        new("place/crowd", BedLevel + 4, () => Crowd.Murmur(), true, true),
        new("place/goal", -20, () => Crowd.Cheer(), Stereo: true),
        new("car/passing", -24, () => Passing.Car(), true),
        new("place/crickets", BedLevel - 5, () => Places.Crickets(), true, true),
        new("place/snowball", -25, SeasonSounds.Snowball),
        new("place/christmas tree", -22, SeasonSounds.ChristmasTree, Stereo: true),
        new("place/pumpkin", -23, SeasonSounds.Pumpkin, Stereo: true),
        .. SchoolLines.Lessons.Select((line, i) => new Recipe($"school/lesson {i}", SignalLevel, () => Speech.Read($"{line.Title}. {line.Text}"))),
        .. SchoolLines.Mistakes.Select((line, i) => new Recipe($"school/mistake {i}", SignalLevel, () => Speech.Read($"{line.Title}. {line.Text}"))),
        new("menu/move", MenuLevel - 5, MenuSounds.Move),
        new("menu/accept", MenuLevel, MenuSounds.Accept),
        new("menu/back", MenuLevel - 1, MenuSounds.Back),
        new("menu/open", MenuLevel - 3, MenuSounds.Open),
        new("menu/coin", MenuLevel, MenuSounds.Coin),
        new("menu/error", MenuLevel, MenuSounds.Error),
        new("menu/comes", MenuLevel, MenuSounds.Comes),
        new("menu/goes", MenuLevel - 1, MenuSounds.Goes),
        new("menu/message", MenuLevel - 2, MenuSounds.Message),
        new("menu/emote", MenuLevel, MenuSounds.Emote),
        new("menu/sets", MenuLevel + 2, MenuSounds.Sets),
        new("menu/earned", MenuLevel + 4, MenuSounds.Earned, Stereo: true),
        new("menu/waiting", BedLevel + 3, MenuSounds.Waiting, true, true),
        .. FilmSounds.All.Select(sound => new Recipe($"film/{sound.Name}", MenuLevel + 5, sound.Make, Stereo: true)),
        new("lottery/tick", MenuLevel - 4, LotterySounds.Tick),
        new("lottery/last tick", MenuLevel + 1, LotterySounds.LastTick),
        new("lottery/prize 0", MenuLevel + 2, LotterySounds.Small, Stereo: true),
        new("lottery/prize 1", MenuLevel + 4, LotterySounds.Good, Stereo: true),
        new("lottery/prize 2", MenuLevel + 5, LotterySounds.Great, Stereo: true),
        new("gift/opens", MenuLevel + 5, GiftSounds.Opens, Stereo: true),
        new("menu/win", MenuLevel + 4, MenuSounds.Win, Stereo: true),
        .. QuizSounds.All,
        new("menu/prize", MenuLevel + 5, MenuSounds.Prize, Stereo: true),
        new("mission/key", BedLevel + 4, MissionSounds.Key, Loops: true),
        new("mission/offer", MenuLevel + 1, MissionSounds.Offer),
        new("mission/step", MenuLevel + 1, MissionSounds.Step),
        new("mission/reward", MenuLevel + 4, MissionSounds.Reward, Stereo: true),
        new("mission/money", MenuLevel + 3, MissionSounds.Money, Stereo: true),
        new("shop/door", MenuLevel + 1, ShopSounds.Door),
        new("shop/till", MenuLevel + 3, ShopSounds.Till, Stereo: true),
        .. WorkshopSounds.Upgrades.Select((make, number) => new Recipe($"workshop/upgrade {number}", MenuLevel + 4, make, Stereo: true)),
        new("mission/escaped", MenuLevel + 3, MissionSounds.Escaped, Stereo: true),
        new("mission/caught", MenuLevel + 3, MissionSounds.Caught, Stereo: true),
        new("race/count", MenuLevel + 3, MenuSounds.Count),
        new("race/go", MenuLevel + 5, MenuSounds.Go),
        new("race/drums", MenuLevel + 4, RaceSounds.Drums, Stereo: true),
        .. LevelSounds.All.Select(sound => new Recipe($"level/{sound.Name}", MenuLevel + 3, sound.Make, Stereo: true)),
        new("music/new car", MusicLevel + 1, () => Studio.Record(Mood.NewCar, loops: false), Stereo: true) { IsMusic = true },
        .. GaragePieces.All.Select(piece => new Recipe(GaragePieces.RecipeOf(piece), GarageLevel, () => Studio.Record(piece, loops: false), Stereo: true) { IsMusic = true }),
        .. Mood.All.Select(mood => new Recipe($"music/{mood.Name}", MusicLevel, () => Studio.Record(mood), true, true) { IsMusic = true }),
        .. Song.All.Select(song => new Recipe(song.Recipe, MusicLevel, () => Studio.Record(song.Mood, loops: false), Stereo: true) { IsMusic = true }),
    ];
}
