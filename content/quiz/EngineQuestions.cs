using static Quarv.Content.EnginePictures;
using static Quarv.Content.QuizPictures;
using static Quarv.Content.QuizQuestions;

namespace Quarv.Content;

/// <summary>Engines and the lamps that speak for them, from easy to hard.</summary>
static class EngineQuestions
{
    public static readonly Question1[] All =
    [
        Show(FuelLamp, "What does this lamp tell you?", "The tank is nearly empty", "The tank cap is open", "The wrong fuel is in the tank", "The engine is cold"),
        Ask("Which gear do you start off in?", "First", "Second", "Third", "Fourth"),
        Ask("What does engine oil do?", "It keeps parts from rubbing", "It makes the fuel burn better", "It cleans the exhaust gas", "It keeps the battery cool"),
        Show(BatteryLamp, "This lamp stays on while you drive. What does it mean?", "The battery isn't being charged", "The battery is completely full", "The headlights are on", "A door is open"),
        Ask("What cools the engine of most cars?", "A liquid in its walls", "The fuel on its way in", "The air of the cabin", "The oil of the gearbox"),
        Show(OilLamp, "This lamp turns red while you drive. What now?", "Stop and turn the engine off", "Drive slowly to the next garage", "Change up a gear and go on", "Fill up with fuel soon"),
        Ask("What does the muffler do?", "It makes the exhaust quieter", "It cools the engine down", "It saves fuel in town", "It keeps rain out of the engine"),
        Show(HeatLamp, "What does this lamp tell you?", "The coolant is too hot", "The heating is on", "The road may be icy", "The oil is too old"),
        Ask("What turns the engine over when you start it?", "An electric motor", "The pressure of the fuel", "The heat of the plugs", "Air from a bottle"),
        Ask("What charges the battery while you drive?", "The alternator", "The starter", "The fuel pump", "The spark plugs"),
        Show(EngineLamp, "What does this lamp tell you?", "The engine has found a fault in itself", "It is time to change the engine's oil", "The engine has not warmed up yet", "The hood is not closed properly"),
        Ask("Where does the coolant give off its heat?", "In the radiator", "In the exhaust", "In the gearbox", "In the fuel tank"),
        Ask("Steam comes from under the hood. What do you do?", "Stop, engine off, let it cool", "Open the radiator at once", "Pour cold water over the engine", "Drive on with the windows open"),
        Show(TyreLamp, "What does this lamp tell you?", "A tyre has lost air", "The road is slippery", "A wheel is loose", "The brakes are worn"),
        Ask("Why do you never open a hot radiator?", "Boiling water would shoot out", "The engine would start by itself", "Cold air would crack the battery", "The fuel would flow into it"),
        Show(SparkPlug, "What is this?", "A spark plug", "A fuel filter", "A valve", "A bulb"),
        Ask("You have put diesel into a petrol car. What now?", "Don't start it, have it pumped out", "Fill it up with petrol and drive on", "Drive fast until it is used up", "Let the engine idle for a while"),
        Ask("When do you read the dipstick?", "With the engine off, on level ground", "With the engine running, on level ground", "Right after a fast drive, uphill", "Only when the red lamp is on"),
        Ask("What does the clutch do?", "It parts the engine from the gears", "It mixes the fuel with air", "It slows down the front wheels", "It locks the steering wheel"),
        Show(BrakeLamp, "The handbrake is off, and this lamp stays on. Why?", "The brake fluid may be low", "The brakes are still cold", "The car is on a slope", "A tyre is worn"),
        Ask("What burns in the cylinder together with the fuel?", "Air", "Oil", "Water", "Coolant"),
        Ask("What lights the fuel in a petrol engine?", "A spark", "A small flame", "Hot oil", "Hot coolant"),
        Show(Piston, "What is this?", "A piston", "A valve", "A camshaft", "A muffler"),
        Ask("What does a catalytic converter do?", "It cleans the exhaust gas", "It makes the exhaust louder", "It warms up the cabin", "It saves energy for braking"),
        Ask("Why is it bad to rev a cold engine?", "The oil is still thick", "The fuel is still frozen", "The battery gets too full", "The coolant starts to boil"),
        Ask("What does the rev counter show?", "Turns of the engine in a minute", "Turns of the wheels in an hour", "Litres of fuel in an hour", "Kilometres since the last service"),
        Ask("The engine squeals when you start it on a wet morning. What is likely?", "A slipping belt", "An empty tank", "A clogged exhaust", "A burnt-out lamp"),
        Show(IntakeStroke, "The piston goes down, and one valve is open. Which stroke is it?", "Intake", "Compression", "Combustion", "Exhaust stroke"),
        Ask("What does the number of horsepower tell you?", "Power", "Weight", "Top speed", "Fuel used"),
        Ask("Which of these does an electric car not have?", "Spark plugs", "A steering wheel", "Brake discs", "A heating"),
        Ask("A hybrid car brakes. Where does much of the energy go?", "Into its battery", "Into its fuel tank", "Into the heating", "Into the headlights"),
        Show(CompressionStroke, "No valve is open, and the piston rises. Which stroke is it?", "Compression", "Intake", "Combustion", "Exhaust stroke"),
        Ask("What does the crankshaft do?", "It turns strokes into rotation", "It opens and closes the valves", "It pumps fuel to the engine", "It steers the front wheels"),
        Ask("What does the camshaft do?", "It opens the valves", "It moves the pistons", "It pumps the coolant", "It drives the wheels"),
        Show(PowerStroke, "What happens in this stroke?", "Burning gas pushes the piston", "Fresh air flows in", "Burnt gas flows out", "The gas is pressed together"),
        Ask("What lights the fuel in a diesel engine?", "Air that was pressed until hot", "The spark of a spark plug", "The heat of the exhaust pipe", "A flame that always burns"),
        Show(GlowLamp, "You wait until this lamp goes out. Then you can...", "start the diesel", "open the hood", "fill up the tank", "release the belt"),
        Ask("Blue smoke comes out of the exhaust. What is burning?", "Oil", "Coolant", "Rust", "Rubber"),
        Show(Turbo, "What drives the turbocharger?", "Exhaust gas", "The battery", "The coolant", "The wind of the road"),
        Ask("White, sweet-smelling smoke comes from a warm engine. What is in it?", "Coolant", "Engine oil", "Brake fluid", "Washer fluid"),
        Show(ExhaustStroke, "Which valve is open here?", "The one for burnt gas", "The one for fresh air", "Both of them", "None of them"),
        Ask("Thick black smoke comes from the exhaust. What is wrong?", "Too much fuel for the air", "Too much air for the fuel", "Water has got into the tank", "The coolant is too cold"),
        Show(InV, "How do the cylinders of this engine stand?", "In a V", "In line", "Flat", "In a star"),
        Ask("What does an intercooler cool?", "Air on its way to the engine", "Oil on its way to the gears", "Fuel on its way from the tank", "Brakes of the front wheels"),
        Show(Flat, "What is an engine called whose cylinders lie like this?", "A boxer", "A V engine", "An in-line engine", "A rotary engine"),
        Ask("What does a diesel's particulate filter hold back?", "Soot", "Sand", "Steam", "Noise"),
        Show(TimingBelt, "This belt breaks while the engine runs. What can happen?", "Pistons hit the valves", "The brakes lock up", "The tank runs empty", "The tyres lose air"),
        Ask("How many valves does a cylinder of a four-stroke engine need at least?", "Two", "Only one", "Four", "Five"),
        Ask("How often does a cylinder of a four-stroke engine fire?", "In every second turn", "In every turn", "Twice in a turn", "In every fourth turn"),
        Ask("What is torque?", "How hard the engine turns", "How fast the engine turns", "How much fuel it burns", "How heavy the engine is"),
        Ask("What happens when an engine knocks?", "Fuel lights by itself, too soon", "Oil gets into the coolant", "A belt slips over its wheel", "A valve lets no air in"),
        Ask("What does a higher octane number tell you?", "The fuel knocks less easily", "The fuel holds more energy", "The fuel contains more oil", "The fuel freezes later"),
        Ask("What does the compression ratio compare?", "Room above the piston: low and high", "Fuel used: in town and outside", "Power: with and without turbo", "Weight: of the engine and the car"),
        Show(InLine, "Four cylinders stand one behind the other. What is such an engine called?", "An in-line four", "A V4", "A flat four", "A twin turbo"),
    ];
}
