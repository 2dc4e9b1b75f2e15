/*
 * Turns each request into panel data with a single part filled, and opens an overlay with it on
 * the current scene's panels. The overlays share this object: they note in it when the player last
 * had something to press, and through it an interruption in one reaches the others.
 */
using System.Numerics;
using Brimvale.Common.Localization;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Tutorial;

/// <summary>Opens an overlay of its own for each request, in the scene that the player is in.</summary>
public sealed class TutorialPanelUtility(ScenePanels panels, ILocalizationService texts) : ITutorialPanelUtility
{
    /// <summary>
    /// Each enabled overlay listens. For TargetLost it lets its request run on; for the other
    /// reasons it stops it.
    /// </summary>
    public event Action<ELessonInterruption>? OnInterrupted;

    /// <summary>The last frame in which an overlay offered the player something to press.</summary>
    internal long LastGuidedFrame { get; set; } = -1;

    public void ActivateInputBlocker(Func<bool> funcToClose) => Open(new() { BlockInputData = new(funcToClose) });

    /// <summary>
    /// The image serves twice, as the source of the sprite and as the place that the icon flies to.
    /// An image without a sprite passes an empty name.
    /// </summary>
    public void ShowNewFeature(Image icon, StringWithTranslation name, Action? onHideStart, Action? onHideEnd) =>
        ShowNewFeature(icon.Sprite ?? "", icon, name, onHideStart, onHideEnd);

    public void ShowNewFeature(string icon, Box target, StringWithTranslation name, Action? onHideStart, Action? onHideEnd) =>
        Open(new() { NewFeatureData = new(icon, target, texts.GetTranslation(name), onHideStart, onHideEnd) });

    public void ShowArrow(
        SceneObject target, Func<bool> funcToClose, Direction direction = Direction.Up, float upOffset = 0, bool useFade = true) =>
        Open(new() { ArrowData = new(target, funcToClose, direction, upOffset, useFade) });

    public void ShowHand(SceneObject target, Func<bool> funcToClose, bool useFade = true, bool mirrorX = false, Vector2 offset = default) =>
        Open(new() { HandData = new(target, offset, funcToClose, useFade, mirrorX) });

    internal void Interrupt(ELessonInterruption reason) => OnInterrupted?.Invoke(reason);

    /// <summary>
    /// With no current panels the request is dropped: nothing opens, and none of its callbacks is
    /// called.
    /// </summary>
    void Open(UITutorialPanelData data) => panels.Current?.Open<ITutorialPanel>(data);
}
