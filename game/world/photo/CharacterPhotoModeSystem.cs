using Quarv.Engine;

namespace Quarv;

public enum CharacterPhotoMode { Default, LockMode, FreeMode, SelfieMode }

/// <summary>Photographs of the player on foot.</summary>
public sealed class CharacterPhotoModeSystem : SingletonBehaviour<CharacterPhotoModeSystem>
{
    public bool isCharacterPhotoMode { get; private set; }
    public CharacterPhotoMode currentMode { get; private set; }
}
