using Quarv.Engine;
using static Quarv.Content.Situations;

namespace Quarv.Content;

/// <summary>The driving test: signs, right of way, lights, lanes, speed and the car itself. The first answer is the right one.</summary>
static class Questions
{
    const string RedFirst = "The red car", BlueFirst = "The blue car", YellowFirst = "The yellow car";

    static readonly (TrafficSign Sign, string Meaning)[] signs =
    [
        (TrafficSign.Limit30, "At most 30"),
        (TrafficSign.Limit50, "At most 50"),
        (TrafficSign.Limit70, "At most 70"),
        (TrafficSign.Limit80, "At most 80"),
        (TrafficSign.Limit120, "At most 120"),
        (TrafficSign.Stop, "Stand still, then go when it is clear"),
        (TrafficSign.GiveWay, "Let the others go first"),
        (TrafficSign.Priority, "You go first at the junctions"),
        (TrafficSign.NoEntry, "Nobody may drive in here"),
        (TrafficSign.Roundabout, "A roundabout"),
        (TrafficSign.Crossing, "People cross here"),
        (TrafficSign.Parking, "You may park here"),
        (TrafficSign.Children, "Look out, children"),
        (TrafficSign.Bend, "A sharp bend"),
        (TrafficSign.OneWay, "All drive one way"),
        (TrafficSign.Works, "The road is being mended"),
    ];

    public static QuestionListss All() => new([.. Meanings(), .. Pictures(), .. RightOfWay(), .. Lights(), .. Lanes(), .. Speed(), .. TheCar()]);

    static QuestionB Ask(Phrase question, Artwork picture, params Phrase[] answers) =>
        new(question, picture, [.. answers.Select(answer => new AnswerB(answer))]);

    /// <summary>One sign, four meanings: those of its neighbours are the wrong ones.</summary>
    static IEnumerable<QuestionB> Meanings() => signs.Select((row, i) => Ask("What does this sign tell you?", Sign(row.Sign),
        [.. new[] { 0, 3, 7, 12 }.Select(step => (Phrase)signs[(i + step) % signs.Length].Meaning)]));

    /// <summary>The other way round: one sentence, four signs.</summary>
    static IEnumerable<QuestionB> Pictures() =>
    [
        Which("Where must you stand still, even if nobody comes?", TrafficSign.Stop, TrafficSign.GiveWay, TrafficSign.NoEntry, TrafficSign.Children),
        Which("Which sign lets you go first?", TrafficSign.Priority, TrafficSign.GiveWay, TrafficSign.Stop, TrafficSign.OneWay),
        Which("Where do you let the others go first, but needn't stand still?", TrafficSign.GiveWay, TrafficSign.Stop, TrafficSign.Priority, TrafficSign.NoEntry),
        Which("Which street may you not drive into?", TrafficSign.NoEntry, TrafficSign.OneWay, TrafficSign.Parking, TrafficSign.Roundabout),
        Which("Where may you leave your car?", TrafficSign.Parking, TrafficSign.Crossing, TrafficSign.Roundabout, TrafficSign.Priority),
        Which("Which sign says that people may step onto the road?", TrafficSign.Crossing, TrafficSign.Parking, TrafficSign.OneWay, TrafficSign.Bend),
        Which("Where do you drive in a circle?", TrafficSign.Roundabout, TrafficSign.Bend, TrafficSign.OneWay, TrafficSign.Works),
        Which("Which sign allows you the most speed?", TrafficSign.Limit120, TrafficSign.Limit80, TrafficSign.Limit50, TrafficSign.Limit30),
        Which("Which sign stands before a street with a school?", TrafficSign.Children, TrafficSign.Works, TrafficSign.Priority, TrafficSign.Bend),
        Which("Which sign tells you that nobody comes towards you?", TrafficSign.OneWay, TrafficSign.Priority, TrafficSign.NoEntry, TrafficSign.Parking),
    ];

    static QuestionB Which(Phrase question, params TrafficSign[] answers) =>
        new(question, null, [.. answers.Select(sign => new AnswerB("", Sign(sign)))]);

    static IEnumerable<QuestionB> RightOfWay() =>
    [
        Ask("Who goes first?", SideRoad, RedFirst, BlueFirst, "Whoever is faster"),
        Ask("The blue car wants to turn. What does it do?", SideRoad, "It waits for the red car", "It goes first, since it comes from the right", "It sounds its horn"),
        Ask("Who goes first?", StopRoad, YellowFirst, RedFirst, "Both at the same time"),
        Ask("You drive the red car. What do you do at this sign?", EmptyStop, "Stand still for a moment, then go", "Go on, since nobody comes", "Wait until somebody comes"),
        Ask("Who goes first?", TwoWait, YellowFirst, BlueFirst, RedFirst),
        Ask("Which cars have to wait?", TwoWait, "The red and the blue one", "The yellow one", "All three"),
        Ask("Who goes first?", Roundabout, BlueFirst, RedFirst, "The larger one"),
        Ask("Two cars reach a junction of equal streets. Who goes first?", Turning(0), "Whoever was there first", "Whoever drives faster", "The more expensive car"),
        Ask("People stand at the crossing. What does the red car do?", Zebra, "It slows down and lets them cross", "It drives round them", "It sounds its horn and drives on"),
    ];

    static IEnumerable<QuestionB> Lights() =>
    [
        Ask("You drive the red car. What do you do?", Light(0), "Stop at the line", "Drive on, if nobody comes", "Turn round"),
        Ask("You drive the red car. What do you do?", Light(1), "Stop, if you still can", "Drive faster", "Stop on the junction"),
        Ask("You drive the red car. What do you do?", Light(2), "Drive on, if the junction is clear", "Stop and wait for red", "Let all others go first"),
        Ask("The light turned red when you had already passed the line. What now?", LateRed, "Leave the junction", "Stop where you are", "Drive backwards"),
        Ask("You have green, but the cars behind the junction don't move.", Jam, "Wait before the line until there is room", "Drive on and stop on the junction", "Overtake them"),
        Ask("What does the red car do wrong?", OnZebra, "It blocks the way of those who walk", "It drives too fast", "It has no lights on"),
    ];

    static IEnumerable<QuestionB> Lanes() =>
    [
        Ask("You want to drive this way. What do you show?", Turning(1), "The right indicator", "The left indicator", "Both indicators", "None"),
        Ask("You want to drive this way. What do you show?", Turning(-1), "The left indicator", "The right indicator", "Both indicators", "None"),
        Ask("You want to drive this way. What do you show?", Turning(0), "None", "The left indicator", "The right indicator", "Both indicators"),
        Ask("You want to change lanes. What do you show?", Moving(-1), "The left indicator", "The right indicator", "Both indicators", "None"),
        Ask("You want to change lanes. What do you show?", Moving(1), "The right indicator", "The left indicator", "Both indicators", "None"),
        Ask("When do you use the indicator?", Moving(-1), "Before you begin to move over", "While you move over", "When you have arrived"),
        Ask("Which car is on the wrong side?", OneIsWrong, RedFirst, BlueFirst, YellowFirst),
        Ask("May the red car overtake now?", Overtaking, "No, somebody comes towards it", "Yes, if it is quick", "Yes, if it sounds its horn"),
        Ask("May the red car overtake now?", FreeRoad, "Yes, and then it goes back to its side at once", "Yes, and it stays on the left", "No, never"),
        Ask("May the red car drive on here?", OneWayStreet, "No", "Yes, but slowly", "Yes, by night"),
    ];

    static IEnumerable<QuestionB> Speed() =>
    [
        Ask("The road is empty. How fast may you drive after this sign?", Sign(TrafficSign.Limit50), "50", "60", "As fast as the car can"),
        Ask("You drive 70. What do you do?", Sign(TrafficSign.Limit30), "Brake, until the needle shows 30", "Drive on as before", "Stop"),
        Ask("What do you do before this bend?", Bend, "Brake before it, and steer calmly", "Brake in the middle of it", "Drive faster, so that it is over soon"),
        Ask("What do you do here?", Children, "Drive slowly, ready to brake", "Sound the horn", "Drive past quickly"),
        Ask("What does the red car do wrong?", Following, "It drives too close", "It drives on the wrong side", "It drives too slowly"),
        Ask("You drive twice as fast. How long is the way until the car stands?", Following, "Four times as long", "Twice as long", "The same"),
    ];

    static IEnumerable<QuestionB> TheCar() =>
    [
        Ask("What comes first?", Thing(Icons.Belt), "Fasten the belt", "Turn on the radio", "Drive off"),
        Ask("Who needs a belt?", Thing(Icons.Belt), "Everybody, always", "Only beginners", "Only on motorways"),
        Ask("It gets dark. What do you turn on?", Thing(Icons.Moon), "The headlights", "The hazard lights", "Nothing, the lamps are bright enough"),
        Ask("It rains. What is different?", Thing(Icons.Drop), "The car needs longer to stop", "The tyres hold better", "Nothing"),
        Ask("Snow lies on the road. What helps most?", Thing(Icons.Snow), "Winter tyres, and driving gently", "A stronger engine", "Braking hard and often"),
        Ask("The phone rings while you drive.", Thing(Icons.Phone), "Let it ring", "Answer it", "Write that you are driving"),
        Ask("Which car is parked badly?", Bays, RedFirst, BlueFirst, YellowFirst),
    ];

    static Artwork Thing(Icon icon) => ModePictures.Draw(0x6A4BB5, 0x2C1C66, at => at.Thing(icon, 62));
}
