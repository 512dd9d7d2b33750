using static Quarv.Content.QuizPictures;
using static Quarv.Content.QuizQuestions;

namespace Quarv.Content;

/// <summary>
/// First aid, from easy to hard. Somebody may act on it: only what the large aid organisations teach alike, and no wrong answer that
/// helps as well.
/// </summary>
static class FirstAidQuestions
{
    public static readonly Question1[] All =
    [
        Ask("You are the first to reach an accident. What comes first?", "See that you are safe yourself", "Pull everybody out of the cars", "Find out whose fault it was", "Move the cars off the road"),
        Show(FirstAid, "What do you find at this sign?", "Things for first aid", "Drinking water", "A way out", "A fire extinguisher"),
        Show(Accident, "You come upon this. What do you turn on at once?", "The hazard lights", "The fog lamps", "The high beam", "The radio"),
        Show(EmergencyPhone, "What do you find at this sign?", "A phone for emergencies", "A place without phones", "A phone shop", "The number of a taxi"),
        Ask("What must the emergency call know above all?", "Where you are", "Who is to blame", "What car it was", "Who was driving"),
        Ask("When do you end an emergency call?", "When they tell you to", "When you have said all", "After one minute", "When others arrive"),
        Show(WayOut, "Where does this sign lead?", "Out, in an emergency", "To the first-aid room", "To the meeting point", "To the stairs to the roof"),
        Ask("A wound bleeds heavily. What do you do at once?", "Press firmly on it", "Rinse it with warm water", "Put cream on it", "Wait until it stops"),
        Show(Extinguisher, "What hangs at this sign?", "A fire extinguisher", "A bottle of oxygen", "A first-aid kit", "A water tap"),
        Ask("Somebody has burnt a finger. What helps?", "Cool running water", "Butter", "Toothpaste", "Ice right on the skin"),
        Show(CoolWater, "What is this good for?", "A fresh burn", "A broken bone", "An electric shock", "A heart attack"),
        Ask("Somebody's nose bleeds. How does he sit best?", "Leaning forward", "Leaning far back", "Flat on his back", "On his side"),
        Ask("Several people stand round an accident. How do you get help?", "Ask one of them to call", "Ask all of them to call", "Wait until somebody calls", "Send all of them away"),
        Show(Assembly, "What is at this sign?", "The place where all meet after an alarm", "The place where nobody may stand still", "The way to the nearest car park", "The lift for groups"),
        Show(Breakdown, "Where does the warning triangle go?", "Well behind the car", "Right before the car", "Beside the driver's door", "On the roof of the car"),
        Ask("Why do you wear gloves when you dress a wound?", "They protect both from germs", "They keep the wound warm", "They stop the bleeding", "They hold the dressing"),
        Ask("You look into a car that has crashed. What do you switch off?", "The ignition", "The hazard lights", "The radio", "The heating"),
        Show(Defibrillator, "What do you find at this sign?", "A defibrillator", "A charging point", "A heart doctor", "A high-voltage box"),
        Show(Ambulance, "An ambulance comes from behind. What does the red car do?", "It makes room at once", "It drives ahead of it, faster", "It stops right where it is", "It waits for a sign"),
        Ask("Who may use a defibrillator that hangs on a wall?", "Everybody", "Doctors only", "Firemen only", "Its owner only"),
        Ask("How do you find out whether somebody reacts?", "Speak to him and shake his shoulders", "Pour cold water over his face", "Hold his nose shut for a moment", "Lift up his legs and let them go"),
        Show(Motorway, "Your car has broken down on a motorway. Where do you wait for help?", "Behind the guard rail", "In the car, with the belt on", "Between car and triangle", "Right before the car"),
        Ask("How do you find out whether somebody breathes?", "Look, listen and feel for it", "Feel how warm his forehead is", "Lift his arm and let it go", "Ask him to hold up a hand"),
        Show(OnHisSide, "When do you lay somebody like this?", "He doesn't react, but breathes normally", "He doesn't react and doesn't breathe", "He is awake and has broken his leg", "He is awake and his chest hurts"),
        Ask("Somebody neither reacts nor breathes normally. What do you do?", "Call for help, press on his chest", "Lay him on his side and let him rest", "Hold up his legs and wait", "Give him something to drink"),
        Show(Compressions, "What does the helper do here?", "Chest compressions", "A search for broken ribs", "The recovery position", "A pressure bandage"),
        Ask("Where do you press in chest compressions?", "On the middle of the chest", "On the ribs at the left", "On the upper belly", "Right below the throat"),
        Ask("How fast do you press in chest compressions?", "100 to 120 times a minute", "30 to 50 times a minute", "60 to 80 times a minute", "160 to 180 times a minute"),
        Ask("You press on somebody's chest and can't give breaths. What now?", "Press on without a break", "Stop until somebody comes", "Press only half as often", "Turn him onto his side"),
        Show(Flammable, "What is in a bottle with this sign?", "Something that burns easily", "Something to cook with", "Something that must stay warm", "Something hot"),
        Show(OnWound, "What does the helper do here?", "He stops a bleeding", "He cools a burn", "He takes the pulse", "He looks for a fracture"),
        Ask("Glass sticks deep in a wound. What do you do?", "Leave it in, and dress round it", "Pull it out, and press on it", "Push it in until it holds", "Pull it out, and rinse it"),
        Ask("Clothes stick to a burn. What do you do?", "Leave them where they are", "Pull them off quickly", "Rub them off with oil", "Cut them out of the skin"),
        Ask("Somebody has something in his throat, but coughs strongly. What do you do?", "Let him cough", "Give him water", "Lay him down", "Reach into his throat"),
        Show(BackBlows, "When does a helper do this?", "Somebody chokes and can't cough", "Somebody coughs because of a cold", "Somebody has hurt his back", "Somebody has swallowed poison"),
        Show(Corrosive, "What does this sign warn of?", "It burns skin and eyes", "It makes the floor slippery", "It must not get wet", "It stains clothes"),
        Ask("Something corrosive got into an eye. What do you do?", "Rinse it long with water", "Close it and bandage it", "Rub it until tears come", "Put cream into it"),
        Show(EyeWash, "What do you find at this sign?", "Water to rinse your eyes", "Glasses that protect your eyes", "A test of your eyes", "A camera"),
        Show(HotSurface, "What does this sign warn of?", "A hot surface", "A wet floor", "Strong wind", "Rising water"),
        Ask("Somebody touches a live wire and can't let go. What comes first?", "Switch off the power", "Pull him away by his hand", "Throw water on the wire", "Hold him by his belt"),
        Show(Voltage, "What does this sign warn of?", "Electric shock", "Lightning in the open", "Bright flashes", "Strong magnets"),
        Ask("One half of a face hangs suddenly, and the speech is slurred. What is likely?", "A stroke", "A sunburn", "An ear infection", "A pulled muscle"),
        Ask("You think that somebody has a stroke. What do you do?", "Call an ambulance at once", "Let him sleep for an hour", "Drive him home to rest", "Give him coffee and wait"),
        Ask("Somebody has strong pressure in his chest and cold sweat. What do you do?", "Call an ambulance, let him sit", "Let him walk until it is over", "Let him drive to his doctor", "Give him a meal and wait"),
        Ask("Somebody has a seizure. What do you do?", "Clear away what could hurt him", "Hold his arms and legs tight", "Put something between his teeth", "Give him water to drink"),
        Show(Poison, "What is in a bottle with this sign?", "Poison", "Strong spirits", "Old medicine", "Weed killer only"),
        Ask("Somebody has drunk drain cleaner. What do you do?", "Call for help at once", "Make him throw up", "Wait for signs of illness", "Let him run about"),
        Ask("A motorcyclist doesn't breathe normally. What about his helmet?", "Take it off carefully", "Leave it on in any case", "Open its visor only", "Turn it to the side"),
        Ask("After a crash somebody is awake, and his neck hurts. What do you do?", "Keep his head still", "Let him get up slowly", "Let him turn his head", "Sit him up in the grass"),
        Ask("When do you pull somebody who is hurt out of his car?", "When he is in danger there", "Always, and at once", "Before you call for help", "Never, whatever happens"),
        Ask("Somebody shivers with cold after an hour in the snow. What helps?", "Dry clothes and a blanket", "A glass of strong spirits", "Rubbing him with snow", "A very hot bath"),
        Ask("Somebody is hot and confused after hours in the sun. What do you do?", "Call for help, cool him in the shade", "Wrap him in a blanket, give hot tea", "Let him run until he sweats", "Let him sleep in the car"),
        Ask("A bone in the leg may be broken. What do you do?", "Keep it still, as it lies", "Pull it until it is straight", "Let him try to stand on it", "Rub it until it is warm"),
        Ask("Somebody with diabetes is shaky, sweats and can still swallow. What helps?", "Something sweet", "Plain water", "More insulin", "Black coffee"),
        Ask("The engine ran in a closed garage, and somebody is dizzy. What comes first?", "Out into the fresh air", "A glass of cold water", "Lying down in the car", "A pill for headaches"),
        Ask("The defibrillator says that it will give a shock. What do you do?", "See that nobody touches him", "Hold both of his hands", "Switch the device off", "Pour water on his chest"),
        Ask("Somebody is pale and cold after losing much blood. What do you do?", "Lay him flat and keep him warm", "Sit him up and give him coffee", "Let him walk up and down", "Put him under a cold shower"),
        Ask("Pressing doesn't stop heavy bleeding from a leg. What can?", "A tourniquet above the wound", "A tourniquet below the wound", "Warm water over the wound", "A thin plaster on the wound"),
        Ask("Somebody has a severe allergic reaction and his auto-injector with him. Where does it go?", "Outer side of the thigh", "Inner side of the arm", "Back of the hand", "Side of the neck"),
        Ask("A tooth was knocked out. How do you keep it until the dentist has it?", "In cold milk", "In a dry tissue", "In hot water", "In strong spirits"),
        Ask("You know how to give breaths. How many follow thirty compressions of an adult's chest?", "Two", "One", "Five", "Ten"),
        Ask("How deep do you press an adult's chest?", "5 to 6 centimetres", "1 to 2 centimetres", "2 to 3 centimetres", "9 to 10 centimetres"),
    ];
}
