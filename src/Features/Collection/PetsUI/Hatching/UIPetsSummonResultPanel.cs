/*
 * Plays the result of a summon in three phases: the egg, the featured pet, and the grid of
 * rewards. Hatch is the routine that goes through them, with Pass as its clock. ShowRewards is the
 * common end for the routine, the skip button, the back press and the setting that skips the
 * animation. A click raises _speed while the routine runs, and closes the panel once _rewardsShown
 * is set. ShowPhase puts the speed back to 1, so each phase has to be hurried anew.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>An egg hatches, the new or best pet shows itself, and then all the copies do. A click hurries it, and at last closes.</summary>
public sealed class UIPetsSummonResultPanel : UIPanel<UIPetsSummonResultPanelData>, IUIPetsSummonResultPanel
{
    const float HurriedSpeed = 2;
    const float BuildUpVolume = 0.75f;

    SceneObject _summonOpenParent;
    SceneObject _newBestPetParent;
    SceneObject _rewardsParent;
    SceneObject _skipButton;
    UIHatchingEgg _egg;
    UIFeaturedPet _newBestPet;
    UIFeaturedPet _rewardsNewBestPet;
    UIPetsSummonResultGrid _rewardsGrid;
    Text _newBestPetBannerTitleText;
    StringWithTranslation _newPetDiscoveredStringTemplate = "pets.summon.new";
    StringWithTranslation _bestPetSummonedStringTemplate = "pets.summon.best";
    float _landingSeconds = 0.5f;
    float _revealSeconds = 1.8f;

    /// <summary>From this rarity's value on, the reveal has the grander sound.</summary>
    int _grandRarity = 4;

    string? _buildUpSound;
    string? _transitionSound;
    string? _newBestRevealSound;
    string? _grandRevealSound;
    string? _newBestAmbientSound;

    IPetsSummonService _summons;
    IAudioService _audio;
    Routine? _hatching;
    float _speed;
    bool _rewardsShown;

    PetsSummonResult Result => _panelData.PetsSummonResult;

    /// <summary>
    /// A new pet goes before the best one, and the banner title in ShowNewOrBestPet follows the
    /// same order.
    /// </summary>
    IPetServiceItem FeaturedPet => Result.NewPetSummoned ?? Result.BestPetSummoned ?? throw new InvalidOperationException(
        "There is no NewPetSummoned and no BestPetSummoned. This should not happen. Check your pipeline");

    void Construct(IPetsSummonService summons, IAudioService audio) => (_summons, _audio) = (summons, audio);

    public override void OnShowStart()
    {
        _rewardsShown = false;
        // Read only so that a result with neither pet throws here, before any phase is shown.
        _ = FeaturedPet;
        if (_summons.SkipSummonAnimation) ShowRewards();
        else _hatching = StartRoutine(Hatch());
    }

    public override bool OnBackPressed()
    {
        // Unlike a click, a back press during the animation goes straight to the rewards instead
        // of doubling the speed.
        if (_rewardsShown) Close();
        else ShowRewards();
        return true;
    }

    protected override void OnHideEnd() => _panelData.OnSummonPanelClosed?.Invoke();

    IEnumerator Hatch()
    {
        ShowPhase(_summonOpenParent);
        _egg.Begin(_panelData.EggSprite);
        _audio.PlayOneShotSFX(_buildUpSound, BuildUpVolume);
        // The egg has no clock of its own, so hurrying the pass also hurries its fall and cracks.
        yield return Pass(UIHatchingEgg.Seconds, _egg.ShowAt);

        ShowNewOrBestPet();
        yield return Pass(_landingSeconds);
        _newBestPet.Cheer();
        _audio.PlaySfx(_newBestAmbientSound);
        // The landing is taken off, so with the default values the reveal lasts 1.8 seconds in
        // all: 0.5 before the cheer and 1.3 after it.
        yield return Pass(_revealSeconds - _landingSeconds);
        ShowRewards();
    }

    IEnumerator Pass(float seconds, Action<float>? show = null)
    {
        // The speed is read again each frame, so a click takes effect in the middle of a pass. The
        // time handed to show stays below seconds; the end itself isn't shown.
        for (var time = 0f; time < seconds; time += Clock.RealDeltaTime * _speed)
        {
            show?.Invoke(time);
            yield return null;
        }
    }

    void ShowNewOrBestPet()
    {
        ShowPhase(_newBestPetParent);
        var title = Result.NewPetSummoned != null ? _newPetDiscoveredStringTemplate : _bestPetSummonedStringTemplate;
        _newBestPetBannerTitleText.Key = title.Key;
        _newBestPet.Show(FeaturedPet);
        _newBestPet.Land();
        _audio.PlaySfx(FeaturedPet.Rarity.Value >= _grandRarity ? _grandRevealSound : _newBestRevealSound);
    }

    void ShowRewards()
    {
        // A second call would fade the phase in and start the grid again.
        if (_rewardsShown) return;
        _rewardsShown = true;
        ShowPhase(_rewardsParent);
        _rewardsNewBestPet.Show(FeaturedPet);
        _rewardsGrid.Show(Result.Rewards);
        // After a skip, the routine would otherwise run on and put the reveal in place of the
        // rewards. It is null if no animation has been started.
        _hatching?.Stop();
    }

    void ShowPhase(SceneObject phase)
    {
        _speed = 1;
        foreach (var each in new[] { _summonOpenParent, _newBestPetParent, _rewardsParent }) each.SetActive(each == phase);
        _skipButton.SetActive(phase != _rewardsParent);
        // The egg comes first and has its own build-up sound, so it gets neither the fade nor the
        // transition sound.
        if (phase == _summonOpenParent) return;
        phase.JShowFadeIn();
        _audio.PlaySfx(_transitionSound);
    }

    void BUTTON_OnClick()
    {
        if (_rewardsShown) Close();
        else _speed = HurriedSpeed;
    }

    void BUTTON_OnSkipClick() => ShowRewards();
}
