using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

/// <summary>The hammer's show. Its cover lies over the whole screen meanwhile, and a click on it ends the show.</summary>
public sealed class UIMergeAnvil : Component
{
    public const float FlightSeconds = 0.2f;
    const float AdmireSeconds = 0.7f;

    UIMergeResultItemVisual _result;
    SceneObject _cover;
    ForgeShow _usual = new(), _great = new();
    int _firstGreatRarity;
    IAudioService _audio;
    Action? _onDone;

    void Construct(IAudioService audio) => _audio = audio;

    /// <param name="byHand">One of the pieces that went in; null when everything was merged.</param>
    public void Play(IGearServiceItem? byHand, GearPiece? made, Action onDone)
    {
        _onDone = onDone;
        _cover.SetActive(true);
        StartRoutine(Hammer(byHand, made));
    }

    /// <summary>Whether there was a show to end.</summary>
    public bool Skip()
    {
        if (!_cover.ActiveSelf) return false;
        StopAllRoutines();
        Finish();
        return true;
    }

    protected override void OnDisabled() => _cover.SetActive(false);

    IEnumerator Hammer(IGearServiceItem? byHand, GearPiece? made)
    {
        if (byHand == null)
        {
            _result.ShowAnyItem();
            _result.AnimateShow();
        }

        yield return Wait.RealSeconds(FlightSeconds);
        _result.SetCertain(true);
        if (byHand != null) _result.ShowRegularItem(byHand.Definition, byHand.RarityDefinition);
        yield return (byHand == null || made?.Rarity.Rarity >= _firstGreatRarity ? _great : _usual).Play(_result.Transform, _audio);
        if (made is var (definition, rarity)) _result.ShowRegularItem(definition, rarity);
        yield return Wait.RealSeconds(AdmireSeconds);
        Finish();
    }

    void BUTTON_Skip() => Skip();

    void Finish()
    {
        _cover.SetActive(false);
        _onDone?.Invoke();
    }
}
