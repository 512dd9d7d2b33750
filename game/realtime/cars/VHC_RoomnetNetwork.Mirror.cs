using Quarv.Wire;

namespace Quarv;

/// <summary>What the owner last said of a car, in the order in which it travels.</summary>
public sealed partial class VHC_RoomnetNetwork
{
    public float _gasInput, _brakeInput, _steerInput, _handbrakeInput, _boostInput, _clutchInput, _idleInput;
    public int _gear, _direction = 1;
    public bool _changingGear, _semiAutomaticGear, _engineRunning, _lowBeamHeadLightsOn, _highBeamHeadLightsOn;
    public int IndicatorsOn;
    public float[] _cambers = [];
    public bool _applyEngineTorqueToExtraRearWheelColliders;
    public VHC_CarControllerV3.WheelType _wheelTypeChoise;
    public float _biasedWheelTorque;
    public bool _canGoReverseNow;
    public float _engineTorque, _brakeTorque, _minEngineRpm, _maxEngineRpm, _engineInertia;
    public bool _useRevLimiter, _useExhaustFlame, _useClutchMarginAtFirstGear;
    public float _highspeedsteerAngle, _highspeedsteerAngleAtspeed, _antiRollFrontHorizontal, _antiRollRearHorizontal, _antiRollVertical;
    public float _maxspeed, _engineHeat, _engineHeatMultiplier;
    public int _totalGears;
    public float _gearShiftingDelay, _gearShiftingThreshold, _clutchInertia;
    public bool _nGear;
    public float _launched;
    public bool _abs, _tcs, _esp, _steeringHelper, _tractionHelper, _applyCounterSteering, _useNos, _useTurbo, _aPark, _IsGearChange;

    void Write(WireWriter values)
    {
        var car = _carController!;
        values.Put(car.gasInput).Put(car.brakeInput).Put(car.steerInput).Put(car.handbrakeInput).Put(car.boostInput)
            .Put(car.clutchInput).Put(car.idleInput);
        // To the others a manual box is one whose pedals never swap.
        values.Put(car.currentGear).Put(car.direction).Put(car.changingGear).Put(car.SemiAutomaticGear || !car.AutomaticGear).Put(car.engineRunning)
            .Put(car.lowBeamHeadLightsOn);
        values.Put(car.highBeamHeadLightsOn).Put((int)car.indicatorsOn);
        foreach (var wheel in _wheelColliders) values.Put(wheel.camber);
        values.Put(car.applyEngineTorqueToExtraRearWheelColliders).Put((int)car._wheelTypeChoise).Put(car.biasedWheelTorque)
            .Put(car.CanGoReverseNow);
        values.Put(car.engineTorque).Put(car.brakeTorque).Put(car.minEngineRPM).Put(car.maxEngineRPM).Put(car.engineInertia).Put(car.useRevLimiter);
        values.Put(car.useExhaustFlame).Put(car.useClutchMarginAtFirstGear).Put(car.highspeedsteerAngle).Put(car.highspeedsteerAngleAtspeed);
        values.Put(car.antiRollFrontHorizontal).Put(car.antiRollRearHorizontal).Put(car.antiRollVertical).Put(car.maxspeed).Put(car.engineHeat);
        values.Put(car.engineHeatRate).Put(car.totalGears).Put(car.gearShiftingDelay).Put(car.gearShiftingThreshold)
            .Put(car.clutchInertia).Put(car.NGear);
        values.Put(car.launched).Put(car.ABS).Put(car.TCS).Put(car.ESP).Put(car.steeringHelper).Put(car.tractionHelper)
            .Put(car.applyCounterSteering).Put(car.useNos);
        values.Put(car.useTurbo).Put(car.aPark).Put(car.roomnetisGear);
        // Not of the last step, which lies up to 20 ms back: to the others it is the place of now.
        var seen = Object.DrawnPose;
        values.Put(seen.Position).Put(seen.Rotation).Put(_rigid!.Velocity);
    }

    /// <summary>Other players are outside input: every value is brought into the range that a car can have.</summary>
    void ReadMirrors(ref WireReader values)
    {
        float Between(float value, float low, float high) => Math.Clamp(value, low, high);
        _gasInput = Between(values.Float(), 0, 1);
        _brakeInput = Between(values.Float(), 0, 1);
        _steerInput = Between(values.Float(), -1, 1);
        _handbrakeInput = Between(values.Float(), 0, 1);
        _boostInput = Between(values.Float(), 0, 10);
        _clutchInput = Between(values.Float(), 0, 1);
        _idleInput = Between(values.Float(), 0, 1);
        _gear = Math.Clamp(values.Int(), 0, 11);
        _direction = Math.Clamp(values.Int(), -1, 1);
        _changingGear = values.Bool();
        _semiAutomaticGear = values.Bool();
        _engineRunning = values.Bool();
        _lowBeamHeadLightsOn = values.Bool();
        _highBeamHeadLightsOn = values.Bool();
        IndicatorsOn = Math.Clamp(values.Int(), 0, 4);
        for (int i = 0; i < _cambers.Length; i++) _cambers[i] = Between(values.Float(), -45, 45);
        _applyEngineTorqueToExtraRearWheelColliders = values.Bool();
        _wheelTypeChoise = (VHC_CarControllerV3.WheelType)Math.Clamp(values.Int(), 0, 3);
        _biasedWheelTorque = Between(values.Float(), 0, 100);
        _canGoReverseNow = values.Bool();
        _engineTorque = Between(values.Float(), 0, 50000);
        _brakeTorque = Between(values.Float(), 0, 50000);
        _minEngineRpm = Between(values.Float(), 100, 5000);
        _maxEngineRpm = Between(values.Float(), 1000, 25000);
        _engineInertia = Between(values.Float(), 0.01f, 10);
        _useRevLimiter = values.Bool();
        _useExhaustFlame = values.Bool();
        _useClutchMarginAtFirstGear = values.Bool();
        _highspeedsteerAngle = Between(values.Float(), 0, 90);
        _highspeedsteerAngleAtspeed = Between(values.Float(), 1, 1000);
        _antiRollFrontHorizontal = Between(values.Float(), 0, 100000);
        _antiRollRearHorizontal = Between(values.Float(), 0, 100000);
        _antiRollVertical = Between(values.Float(), 0, 100000);
        _maxspeed = Between(values.Float(), 10, 1000);
        _engineHeat = Between(values.Float(), 0, 1000);
        _engineHeatMultiplier = Between(values.Float(), 0, 100);
        _totalGears = Math.Clamp(values.Int(), 1, 12);
        _gearShiftingDelay = Between(values.Float(), 0, 5);
        _gearShiftingThreshold = Between(values.Float(), 0.1f, 1);
        _clutchInertia = Between(values.Float(), 0.01f, 10);
        _nGear = values.Bool();
        _launched = Between(values.Float(), 0, 1);
        _abs = values.Bool();
        _tcs = values.Bool();
        _esp = values.Bool();
        _steeringHelper = values.Bool();
        _tractionHelper = values.Bool();
        _applyCounterSteering = values.Bool();
        _useNos = values.Bool();
        _useTurbo = values.Bool();
        _aPark = values.Bool();
        _IsGearChange = values.Bool();
    }

    /// <summary>The car as it is now.</summary>
    public void GetValues()
    {
        var car = _carController!;
        (_correctPlayerPos, _correctPlayerRot) = (Object.Position, Object.Rotation);
        _gasInput = car.gasInput;
        _brakeInput = car.brakeInput;
        _steerInput = car.steerInput;
        _handbrakeInput = car.handbrakeInput;
        _boostInput = car.boostInput;
        _clutchInput = car.clutchInput;
        _idleInput = car.idleInput;
        _gear = car.currentGear;
        _direction = car.direction;
        _changingGear = car.changingGear;
        _semiAutomaticGear = car.SemiAutomaticGear;
        _engineRunning = car.engineRunning;
        _lowBeamHeadLightsOn = car.lowBeamHeadLightsOn;
        _highBeamHeadLightsOn = car.highBeamHeadLightsOn;
        IndicatorsOn = (int)car.indicatorsOn;
        for (int i = 0; i < _cambers.Length; i++) _cambers[i] = _wheelColliders[i].camber;
        _applyEngineTorqueToExtraRearWheelColliders = car.applyEngineTorqueToExtraRearWheelColliders;
        _wheelTypeChoise = car._wheelTypeChoise;
        _biasedWheelTorque = car.biasedWheelTorque;
        _canGoReverseNow = car.CanGoReverseNow;
        _engineTorque = car.engineTorque;
        _brakeTorque = car.brakeTorque;
        _minEngineRpm = car.minEngineRPM;
        _maxEngineRpm = car.maxEngineRPM;
        _engineInertia = car.engineInertia;
        _useRevLimiter = car.useRevLimiter;
        _useExhaustFlame = car.useExhaustFlame;
        _useClutchMarginAtFirstGear = car.useClutchMarginAtFirstGear;
        _highspeedsteerAngle = car.highspeedsteerAngle;
        _highspeedsteerAngleAtspeed = car.highspeedsteerAngleAtspeed;
        _antiRollFrontHorizontal = car.antiRollFrontHorizontal;
        _antiRollRearHorizontal = car.antiRollRearHorizontal;
        _antiRollVertical = car.antiRollVertical;
        _maxspeed = car.maxspeed;
        _engineHeat = car.engineHeat;
        _engineHeatMultiplier = car.engineHeatRate;
        _totalGears = car.totalGears;
        _gearShiftingDelay = car.gearShiftingDelay;
        _gearShiftingThreshold = car.gearShiftingThreshold;
        _clutchInertia = car.clutchInertia;
        _nGear = car.NGear;
        _launched = car.launched;
        _abs = car.ABS;
        _tcs = car.TCS;
        _esp = car.ESP;
        _steeringHelper = car.steeringHelper;
        _tractionHelper = car.tractionHelper;
        _applyCounterSteering = car.applyCounterSteering;
        _useNos = car.useNos;
        _useTurbo = car.useTurbo;
        _aPark = car.aPark;
        _IsGearChange = car.roomnetisGear;
    }

    void Apply()
    {
        var car = _carController!;
        if (car.totalGears != _totalGears)
        {
            car.totalGears = _totalGears;
            car.TorqueCurves();
        }
        car.gasInput = _gasInput;
        car.brakeInput = _brakeInput;
        car.steerInput = _steerInput;
        car.handbrakeInput = _handbrakeInput;
        car.boostInput = _boostInput;
        car.clutchInput = _clutchInput;
        car.idleInput = _idleInput;
        car.currentGear = Math.Min(_gear, _totalGears - 1);
        car.direction = _direction;
        car.changingGear = _changingGear;
        car.SemiAutomaticGear = _semiAutomaticGear;
        car.engineRunning = _engineRunning;
        car.lowBeamHeadLightsOn = _lowBeamHeadLightsOn;
        car.highBeamHeadLightsOn = _highBeamHeadLightsOn;
        car.indicatorsOn = (VHC_CarControllerV3.IndicatorsOn)IndicatorsOn;
        for (int i = 0; i < _cambers.Length; i++) _wheelColliders[i].camber = _cambers[i];
        car.applyEngineTorqueToExtraRearWheelColliders = _applyEngineTorqueToExtraRearWheelColliders;
        car._wheelTypeChoise = _wheelTypeChoise;
        car.biasedWheelTorque = _biasedWheelTorque;
        car.CanGoReverseNow = _canGoReverseNow;
        car.engineTorque = _engineTorque;
        car.brakeTorque = _brakeTorque;
        car.minEngineRPM = _minEngineRpm;
        car.maxEngineRPM = _maxEngineRpm;
        car.engineInertia = _engineInertia;
        car.useRevLimiter = _useRevLimiter;
        car.useExhaustFlame = _useExhaustFlame;
        car.useClutchMarginAtFirstGear = _useClutchMarginAtFirstGear;
        car.highspeedsteerAngle = _highspeedsteerAngle;
        car.highspeedsteerAngleAtspeed = _highspeedsteerAngleAtspeed;
        car.antiRollFrontHorizontal = _antiRollFrontHorizontal;
        car.antiRollRearHorizontal = _antiRollRearHorizontal;
        car.antiRollVertical = _antiRollVertical;
        car.maxspeed = _maxspeed;
        car.engineHeat = _engineHeat;
        car.engineHeatRate = _engineHeatMultiplier;
        car.gearShiftingDelay = _gearShiftingDelay;
        car.gearShiftingThreshold = _gearShiftingThreshold;
        car.clutchInertia = _clutchInertia;
        car.NGear = _nGear;
        car.launched = _launched;
        car.ABS = _abs;
        car.TCS = _tcs;
        car.ESP = _esp;
        car.steeringHelper = _steeringHelper;
        car.tractionHelper = _tractionHelper;
        car.applyCounterSteering = _applyCounterSteering;
        car.useNos = _useNos;
        car.useTurbo = _useTurbo;
        car.aPark = _aPark;
        car.roomnetisGear = _IsGearChange;
    }
}
