using System.Numerics;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.Common.Tutorial;

/// <summary>Why an overlay has gone before its condition held.</summary>
public enum ELessonInterruption
{
    /// <summary>The player pressed Escape. Every overlay goes.</summary>
    Escape,

    /// <summary>Input was blocked for ten seconds with nothing to press. Every overlay goes.</summary>
    TimedOut,

    /// <summary>What was pointed at has gone or cannot be pressed. Only that pointer goes.</summary>
    TargetLost,
}

/// <summary>Opens the tutorial overlay with one of its parts; each stays until its condition holds, but none locks the player in.</summary>
public interface ITutorialPanelUtility
{
    /// <summary>A lesson must listen to this, or it waits for a click that never comes.</summary>
    event Action<ELessonInterruption>? OnInterrupted;

    void ActivateInputBlocker(Func<bool> funcToClose);

    /// <summary>Announces a feature, whose icon then flies to the given image.</summary>
    void ShowNewFeature(Image icon, StringWithTranslation name, Action? onHideStart, Action? onHideEnd);

    void ShowNewFeature(string icon, Box target, StringWithTranslation name, Action? onHideStart, Action? onHideEnd);

    /// <summary>
    /// The arrow stands at the target's left or right, or else below it, unless that is too near to the window's foot. With the fade, only
    /// the target takes clicks.
    /// </summary>
    void ShowArrow(SceneObject target, Func<bool> funcToClose, Direction direction = Direction.Up, float upOffset = 0, bool useFade = true);
    void ShowHand(SceneObject target, Func<bool> funcToClose, bool useFade = true, bool mirrorX = false, Vector2 offset = default);
}
