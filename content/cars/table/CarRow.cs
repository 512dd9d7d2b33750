namespace Quarv.Content;

/// <summary>
/// One car. Sizes in metres, Mass in kg, Power in hp, Torque in Nm, TopSpeed in km/h, ToHundred in seconds.
/// Brakes is the strongest slowing on dry road in percent of gravity: the way to stop from 100 km/h is 3930 / Brakes metres.
/// </summary>
public sealed record CarRow(
    string Id, Maker Maker, string Model, BodyStyle BodyStyle, TrimLevel TrimLevel, FactoryPaint FactoryPaint,
    double Length, double Width, double Height, double Wheelbase, double WheelRadius, int Doors,
    int Mass, int Power, int Torque, int Gears, WheelDrive WheelDrive, int TopSpeed, double ToHundred, int Brakes, int Year, CarCategory CarCategory)
{
    public string Name => $"{Maker.Name} {Model}";
    public BodyType Type => BodyStyle.Type();
    public bool Electric => Maker == Makers.Lumen && Gears <= 2;
}
