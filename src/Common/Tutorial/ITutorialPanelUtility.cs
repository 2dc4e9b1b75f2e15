using System.Numerics;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.Common.Tutorial;

/// <summary>Opens the tutorial overlay with one of its parts; each stays until its condition holds.</summary>
public interface ITutorialPanelUtility
{
    void ActivateInputBlocker(Func<bool> funcToClose);

    /// <summary>Announces a feature, whose icon then flies to the given image.</summary>
    void ShowNewFeature(Image icon, StringWithTranslation name, Action? onHideStart, Action? onHideEnd);

    void ShowNewFeature(string icon, Box target, StringWithTranslation name, Action? onHideStart, Action? onHideEnd);
    void ShowArrow(SceneObject target, Func<bool> funcToClose, Direction direction = Direction.Up, float upOffset = 0, bool useFade = true);
    void ShowHand(SceneObject target, Func<bool> funcToClose, bool useFade = true, bool mirrorX = false, Vector2 offset = default);
}
