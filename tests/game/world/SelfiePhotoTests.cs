using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class SelfiePhotoTests : DrivingTest
{
    readonly PhotoModeController mode;
    readonly List<int> pictures = [];

    public SelfiePhotoTests()
    {
        new Template("Rig", CameraRig.Build).Create();
        WalkerRig.AddTo(Scenes.Active);
        mode = PhotoMode.Build(new("Photo Mode"));
        DQManager.DaiyQuestSubEvent += Count;
        Run(1);
        Feet.OpenCloseSystem(true);
        Run(1);
        Assert.True(Feet.isCharacter);
    }

    public override void Dispose()
    {
        DQManager.DaiyQuestSubEvent -= Count;
        base.Dispose();
    }

    void Count(string quest, int count)
    {
        if (quest == "DQSub_ID40") pictures.Add(count);
    }

    static DriverMovementSystem Feet => DriverMovementSystem.instance!;
    static CharacterPhotoModeSystem Photo => CharacterPhotoModeSystem.Instance!;

    [Theory]
    [InlineData("Character_3", -0.95f, 1.8f)]
    [InlineData("Character_7", -0.61f, 1.8f)]
    [InlineData("Character_12", -0.71f, 1.65f)]
    public void Each_person_holds_the_lens_as_far_as_his_arm_reaches(string who, float distance, float height) =>
        Assert.Equal((distance, height), CharacterPhotoModeSystem.Selfie(who));

    [Fact]
    public void He_holds_still_until_the_picture_is_saved()
    {
        mode.ChangeMode();
        Photo.SelfieModeOnOff();
        Photo.SelfieModeOnOff();
        Run(1.5f);
        var animator = Feet.character!.Get<Animator>()!;
        Assert.Equal((CharacterPhotoMode.SelfieMode, true, false), (Photo.currentMode, Photo.IsPosing, animator.Enabled));
        PhotoKey.Take();
        Run(0.5f);
        PhotoKey.Take();
        Assert.True(Photo.IsPosing);
        Assert.Empty(pictures);
        Run(2);
        Assert.Equal((CharacterPhotoMode.LockMode, false, true), (Photo.currentMode, Photo.IsPosing, animator.Enabled));
        Assert.Equal([1], pictures);
    }

    [Fact]
    public void While_he_frames_a_picture_he_neither_gets_in_nor_out()
    {
        mode.ChangeMode();
        DriverMovementUISystem.Instance!.EnterCar();
        Assert.True(Feet.isCharacter);
        mode.ChangeMode();
        DriverMovementUISystem.Instance.EnterCar();
        Assert.False(Feet.isCharacter);
        Run(0.5f);
        mode.ChangeMode();
        Feet.MyCarGroundSpeedControl(true);
        DriverMovementUISystem.Instance.ExitCar();
        Assert.True(PhotoModeSystem.Instance!.isPhotoMode && !DriverMovementUISystem.Instance.IsStopping);
    }

    [Fact]
    public void At_his_door_he_gets_in_or_frames_a_picture()
    {
        Run(2);
        mode.ChangeMode();
        DriverMovementUISystem.Instance!.GetIn();
        Assert.False(Feet.Walker!.customAction);
        mode.ChangeMode();
        DriverMovementUISystem.Instance.GetIn();
        mode.ChangeMode();
        Assert.Equal((true, false), (Feet.Walker.customAction, PhotoModeController.IsOn));
    }

    [Fact]
    public void While_he_frames_a_picture_no_door_asks_him_in()
    {
        new SceneObject("Houses").Add(new CHUISystem { enterHouseButton = true });
        SceneObject display = new("Display");
        display.Put(new Canvas(0, new HousePanels()));
        Assert.Equal((true, false, true), (Asks(), Asks(), Asks()));

        bool Asks()
        {
            Run(0.2f);
            bool asks = display.All<Button>().Any(button => button.Object.Name == "EnterHouse");
            mode.ChangeMode();
            return asks;
        }
    }

    [Theory]
    [InlineData(CharacterPhotoMode.FreeMode)]
    [InlineData(CharacterPhotoMode.SelfieMode)]
    public void Whoever_gets_into_his_car_ends_it_whatever_was_on(CharacterPhotoMode last)
    {
        mode.ChangeMode();
        if (last == CharacterPhotoMode.FreeMode) Photo.FreeModeOnOff();
        else Photo.SelfieModeOnOff();
        Run(1.5f);
        Feet.OpenCloseSystem(false);
        Run(0.1f);
        Assert.Equal((false, CharacterPhotoMode.Default, false), (Photo.isCharacterPhotoMode, Photo.currentMode, Photo.cameraMovement.Enabled));
        Feet.OpenCloseSystem(true);
        Run(0.1f);
        Assert.True(Feet.View.Enabled && Feet.character!.Get<Animator>()!.Enabled);
    }
}
