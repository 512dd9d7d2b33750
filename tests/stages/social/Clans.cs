using Quarv.Engine;
using Quarv.Wire;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A town with clans, of which the player may lead one.</summary>
abstract class ClanStage : TownStage
{
    protected const int Members = 18;

    protected List<Neighbour> Others { get; private set; } = [];

    protected override void Before() => Others = Town.Fill(26, 6000);

    protected static T Get<T>(Task<T> answer) => answer.Result;

    /// <summary>The player founds a clan, and others apply.</summary>
    protected void Found(Robot robot, int applicants = Members, int taken = Members)
    {
        Database.Instance.Gold = 9000;
        var founding = CreateClan.SendCreateClan("Harbour Lights");
        Until(robot, () => founding.IsCompleted, "the clan");
        var painting = API.EmitChangeClanIcon(new("", 12, [0.1f, 0.62f, 0.85f]));
        var words = API.EmitSaveClanSettings(new("", "We meet at the quay when the lamps go on. Drive clean, help whoever is stranded.", "Portugal", true, false));
        Until(robot, () => painting.IsCompleted && words.IsCompleted, "its emblem");
        string clan = ExternalDatabase.Instance.clanId;
        var guests = Others.Skip(5).Take(applicants).ToList();
        foreach (var guest in guests) _ = Task.Run(() => guest.Ask(ClanEvents.Apply, new(clan))).Result;
        foreach (var guest in guests.Take(taken))
        {
            var reply = API.EmitReplyClanRequest(new(guest.Id, clan, true));
            Until(robot, () => reply.IsCompleted, "a member");
        }
        foreach (var guest in guests.Take(2))
        {
            var reply = API.EmitChangeMemberRank(new(clan, guest.Id, ClanRank.CoLeader));
            Until(robot, () => reply.IsCompleted, "a rank");
        }
        for (int i = 0; i < taken; i++) guests[i].Earn(120 + i * 37);
    }

    protected void Talk(Robot robot)
    {
        string[] words = ["Who is at the harbour?", "Two of us. The bridge is free, come over before the lamps go on.", "Ten minutes, I still have to wash the car.",
            "You always have to wash the car.", "{message} <b>is not a gap</b>, I checked.", "Can somebody show me the way round the lighthouse? I always end up in the sand there.",
            "Follow me, I know every stone there.", "Sunday at eight, the long way round the bay. Everybody with lights, please."];
        for (int i = 0; i < words.Length; i++)
        {
            string text = words[i];
            var speaker = Others[5 + i % 4];
            _ = Task.Run(() => speaker.Ask(ClanEvents.SendMessage, new(text, Guid.NewGuid().ToString("N")))).Result;
        }
        PlayFor(robot, 0.6);
    }
}

/// <summary>Without a clan: clans that look for people, an invitation, and the form.</summary>
sealed class NoClan : ClanStage
{
    protected override void Show(Robot robot)
    {
        foreach (var leader in Others.Take(2)) _ = Task.Run(() => leader.Ask(ClanEvents.Invite, new("", Database.Instance.IdNumber))).Result;
        Until(robot, () => ClanSystemController.Invitations.Count == 2, "the invitations");
        PlayFor(robot, 1);
        robot.Picture("menu");
        Press(robot, "Clan", "This week's prizes", "Ranking");
        PlayFor(robot, 0.8);
        robot.Picture("ranking");
        Press(robot, "Find a clan");
        Database.Instance.Gold = 100;
        robot.Click(Robot.Find<TextField>("ClanName"));
        robot.Type("Harbour Lights");
        Press(robot, "FoundClan");
    }
}

/// <summary>The founder stands in his hall at once, and asks a friend into it.</summary>
sealed class ClanFounded : ClanStage
{
    protected override void Show(Robot robot)
    {
        Database.Instance.Gold = 4000;
        Press(robot, "Clan");
        robot.Click(Robot.Find<TextField>("ClanName"));
        robot.Type("Harbour Lights");
        Press(robot, "FoundClan", "Buy");
        Until(robot, () => Scenes.Find<ClanProfile>()?.Shown is not null, "his hall");
        PlayFor(robot, 0.6);
        if (Database.Instance.Gold != 500) throw new InvalidOperationException("The price is wrong.");
        robot.Picture("hall");
        FriendStage.Befriend(robot, Others[6..10]);
        Press(robot, "AskFriendsIn", "AskIntoClan");
        if (!Others[6..10].Exists(friend => Get(Task.Run(() => friend.Ask(ClanEvents.MyInvites, new()))).clans.Count > 0)) throw new InvalidOperationException("Nobody was asked.");
    }
}

/// <summary>The hall of a clan with many members who talk.</summary>
sealed class ClanHall : ClanStage
{
    protected override void Show(Robot robot)
    {
        Found(robot);
        Press(robot, "Clan");
        Talk(robot);
        robot.Picture("talk");
        robot.Click(Scenes.FindAll<Button>().Last(pin => pin.Object.Name == "PinText"));
        PlayFor(robot, 0.6);
        robot.Picture("pinned");
        robot.Click(Scenes.FindAll<Button>().Where(dots => dots is { Object.Name: "More", Interactable: true }).ElementAt(1));
        PlayFor(robot, 0.6);
    }
}

/// <summary>Two wait at the door, and one is taken in.</summary>
sealed class ClanApplicants : ClanStage
{
    protected override void Show(Robot robot)
    {
        Found(robot, applicants: 9, taken: 4);
        var loading = ClanSystemController.Load();
        Until(robot, () => loading.IsCompleted, "the count");
        PlayFor(robot, 0.3);
        robot.Picture("menu");
        Press(robot, "Clan", "Applicants", "TakeIn");
        Until(robot, () => Scenes.Find<ClanProfile>()!.Shown!.players.Count == 6, "the new member");
    }
}

/// <summary>Motto, home, closed doors and room for more.</summary>
sealed class ClanSettings : ClanStage
{
    protected override void Show(Robot robot)
    {
        Found(robot, 3, 3);
        Press(robot, "Clan", "ClanSettings", "ClanHome");
        robot.Type("ger");
        PlayFor(robot, 0.4);
        robot.Picture("letters");
        robot.Press(KeyboardKey.Enter);
        PlayFor(robot, 0.4);
        Press(robot, "SaveClan", "Boost1", "Buy");
        PlayFor(robot, 0.6);
        var mirror = ExternalDatabase.Instance;
        if ((mirror.clanCountry, mirror.clanMaxCount, Database.Instance.Gold) != ("Germany", 40, 5000)) throw new InvalidOperationException("The clan is not what was bought.");
    }
}

/// <summary>Forty emblems on a garage door.</summary>
sealed class ClanEmblem : ClanStage
{
    protected override void Show(Robot robot)
    {
        Found(robot, 3, 3);
        Press(robot, "Clan", "ClanEmblem", "Emblem14", "PaintEmblem", "Buy");
        if (ExternalDatabase.Instance.clanIcon != "14") throw new InvalidOperationException("The emblem is not painted.");
    }
}

/// <summary>From the board to the clan of others, and into it.</summary>
sealed class OtherClan : ClanStage
{
    protected override void Show(Robot robot)
    {
        var leader = Others[0];
        foreach (var guest in Others.Skip(5).Take(15))
        {
            string clan = Get(Task.Run(() => leader.Ask(ClanEvents.GetThis, new("")))).clan!.clanId;
            _ = Task.Run(() => guest.Ask(ClanEvents.Apply, new(clan))).Result;
            _ = Task.Run(() => leader.Ask(ClanEvents.ReplyApplication, new(guest.Id, clan, true))).Result;
        }
        _ = Task.Run(() => leader.Ask(ClanEvents.ChangeProperty, new("", "Whoever drives by night sees more.", "Finland", true, false))).Result;
        _ = Task.Run(() => Others[1].Ask(ClanEvents.ChangeProperty, new("", "Nobody knows us.", "Monaco", false, true))).Result;
        Press(robot, "Drawer", "Leaderboards", "Clans");
        robot.Click(Scenes.FindAll<Button>().Where(name => name.Object.Name == "ClanName").ElementAt(1));
        PlayFor(robot, 1);
        robot.Picture("closed");
        Press(robot, "Back");
        robot.Click(Scenes.FindAll<Button>().First(name => name.Object.Name == "ClanName"));
        PlayFor(robot, 1);
        Press(robot, "ApplyToClan");
    }
}

/// <summary>Two copies of the game: who has founded the clan and who was taken in talk to each other.</summary>
sealed class ClanChat : TwoCars
{
    public override void Open() => Step("talk", robot =>
    {
        OpenMenu(robot);
        Database.Instance.Gold = 4000;
        var founding = CreateClan.SendCreateClan($"Lights {Random.Shared.Next(1_000_000)}");
        Until(robot, () => founding.IsCompleted, "the clan");
        Press(robot, "Clan");
        Call("clan-chat-friend", told: ExternalDatabase.Instance.clanId);
        for (var hall = Scenes.Find<ClanProfile>()!; hall.Applicants.Count == 0; PlayFor(robot, 1)) hall.ShowClanProfile();
        Press(robot, "Applicants", "TakeIn", "Members");
        Say(robot, "Welcome! Do you come to the harbour tonight?");
        Until(robot, () => Scenes.Find<Quarv.ClanChat>()!.messages.Count == 2, "his answer");
        PlayFor(robot, 0.5);
    });

    public static void Say(Robot robot, string text)
    {
        robot.Click(Robot.Find<TextField>("ClanText"));
        robot.Type(text);
        robot.Press(KeyboardKey.Enter);
        Until(robot, () => Robot.Find<TextField>("ClanText").Text == "", "the line to go");
    }
}

sealed class ClanChatFriend : TwoCars
{
    public override void Open() => Step("come in and answer", robot =>
    {
        OpenMenu(robot);
        _ = API.EmitApplyJoinClan(new(Told));
        Until(robot, () => ExternalDatabase.Instance.clanId != "", "a yes");
        Press(robot, "Clan");
        Until(robot, () => Scenes.Find<Quarv.ClanChat>()?.messages.Count == 1, "a greeting");
        ClanChat.Say(robot, "I am on my way. Who has the key of the boat?");
        PlayFor(robot, 30);
    });
}
