using System.Numerics;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Debuggers;

/// <summary>A small bar that steps through the languages. Let go, it snaps to the nearer side, and is found there again.</summary>
public sealed class DebugLocalizationOverlay : Component, IDragListener
{
    const string PosXKey = "DebugLocalizationOverlay_PosX";
    const string PosYKey = "DebugLocalizationOverlay_PosY";
    const float Margin = 12;

    Text _label;

    DebugLocalizationHelper _helper;
    ILocalizationService _localization;
    IStoredSettings _stored;
    Box _panel;
    Vector2 _dragOffset;

    /// <summary>How far from the window's middle the bar's own may be.</summary>
    Vector2 Reach => (World.Screen.Size - _panel.Size) / 2 - new Vector2(Margin);

    void Construct(DebugLocalizationHelper helper, ILocalizationService localization, IStoredSettings stored) =>
        (_helper, _localization, _stored) = (helper, localization, stored);

    public void OnDragStarted(PointerState pointer) => _dragOffset = pointer.PressPosition - _panel.At;

    public void OnDragged(PointerState pointer) => MoveTo(pointer.Position - _dragOffset);

    public void OnDragEnded(PointerState pointer)
    {
        MoveTo(_panel.At with { X = _panel.At.X < 0 ? -Reach.X : Reach.X });
        _stored.SetFloat(PosXKey, _panel.At.X);
        _stored.SetFloat(PosYKey, _panel.At.Y);
    }

    protected override void OnCreated()
    {
        _panel = GetComponent<Box>()!;
        MoveTo(new Vector2(_stored.GetFloat(PosXKey, Reach.X), _stored.GetFloat(PosYKey)));
        _localization.OnCurrentLanguageCodeChanged += ShowLanguage;
        ShowLanguage();
    }

    protected override void OnDestroyed() => _localization.OnCurrentLanguageCodeChanged -= ShowLanguage;

    // A place that was stored for a larger window would be out of reach.
    void MoveTo(Vector2 place) => _panel.At = Vector2.Clamp(place, -Reach, Reach);

    void ShowLanguage() => _label.Value = _helper.GetCurrentLanguageName();

    void BUTTON_Previous() => _helper.CycleLanguage(-1);

    void BUTTON_Next() => _helper.CycleLanguage(1);
}
