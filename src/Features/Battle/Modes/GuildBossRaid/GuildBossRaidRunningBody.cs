/*
 * Shows the boss between waves, lets him speak a line and hides him again. SetUnit must come
 * first, since it supplies the drawing and the clip without which PlayTauntAnimation declines. A
 * taunt then runs as two routines side by side: TauntRoutine moves the figure and ends with the
 * smoke, while TauntText opens the words and closes them on its own clock. The running state polls
 * IsShown to learn when the place is free for enemies.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.Popups;
using Brimvale.Engine.Animation;

namespace Brimvale.Features.Battle.GuildBossRaid;

/// <summary>The boss as he shows up between two waves: he has his say and is gone in a puff of smoke.</summary>
public sealed class GuildBossRaidRunningBody : Component
{
    const float SecondsBeforeWords = 0.5f;
    const float SecondsOfWords = 1.5f;

    /// <summary>Of real time, for slow readers with a fast game.</summary>
    const float RealTimeTimer = 1;

    Character _character;

    /// <summary>Where he stands, from the middle of the picture.</summary>
    Vector2 _place;

    string _smokeFX;
    string? _arriveSound;
    string? _smokeSound;

    /// <summary>
    /// Grows with each line said and isn't emptied here, so the memory lasts as long as this
    /// component.
    /// </summary>
    readonly HashSet<StringWithTranslation> _usedTranslation = [];
    ILocalizationService _localizationService;
    IPanelService _panelService;
    IGuildBossRaidBattleService _battleService;
    IGuildBossRaidService _guildBossRaidService;
    IAudioService _audio;
    string? _tauntAnimationClip;

    void Construct(ILocalizationService localizationService, IPanelService panelService, IGuildBossRaidBattleService battleService,
        IGuildBossRaidService guildBossRaidService, IAudioService audio)
    {
        (_localizationService, _panelService) = (localizationService, panelService);
        (_battleService, _guildBossRaidService, _audio) = (battleService, guildBossRaidService, audio);
    }

    /// <summary>
    /// True from the call of PlayTauntAnimation, through the delay before the clip, until the smoke
    /// has covered him.
    /// </summary>
    public bool IsShown => _character.Object.ActiveInHierarchy;

    public void SetUnit(IDisplayableUnitDefinition displayableUnitDefinition, string? tauntAnimationClip)
    {
        (_character.Drawing, _tauntAnimationClip) = (displayableUnitDefinition.GetDisplayUnitDrawing(), tauntAnimationClip);
        _character.Facing = -1;
        _character.Object.SetActive(false);
    }

    /// <summary>Says whether there is anybody to taunt.</summary>
    /// <param name="goal">Where the picture's middle will be by then.</param>
    public bool PlayTauntAnimation(Vector2 goal, float delay)
    {
        if (_tauntAnimationClip == null) return false;
        Transform.Position = goal + _place;
        // Switched on here and not in the routine, so that IsShown is true as soon as the caller
        // gets its answer.
        _character.Object.SetActive(true);
        StartRoutine(TauntRoutine(_tauntAnimationClip, delay));
        return true;
    }

    IEnumerator TauntRoutine(string clip, float delay)
    {
        _character.Play(ClipNames.Idle);
        yield return Wait.Seconds(delay);

        _character.Play(clip, fade: 0.2f, then: ClipNames.Idle);
        _audio.PlaySfx(_arriveSound);
        StartRoutine(TauntText());
        // The quarter second lets the clip finish before the smoke. With a delay of 1 and a clip
        // of 2 seconds, the smoke comes at 3.25 and he is gone at 3.35.
        yield return Wait.Seconds(_character.LengthOf(clip) + 0.25f);

        World.Effects.Play(_smokeFX, Transform.Position);
        _audio.PlaySfx(_smokeSound);
        // He stays a moment longer, so that the smoke is there to hide his going.
        yield return Wait.Seconds(0.1f);
        _character.Object.SetActive(false);
    }

    IEnumerator TauntText()
    {
        yield return Wait.Seconds(SecondsBeforeWords);
        var words = PlayRandomText();
        yield return Wait.Seconds(SecondsOfWords);
        // Game time shrinks when the fight is sped up, but this part doesn't: at double speed the
        // words stand for 0.75 + 1 = 1.75 real seconds, at normal speed for 2.5.
        yield return Wait.RealSeconds(RealTimeTimer);
        words.OnClose?.Invoke();
    }

    TopDialogPopupsPanelData PlayRandomText()
    {
        var boss = _battleService.BalancingServiceItem;
        var words = new TopDialogPopupsPanelData(
            Interactable: false, boss.GetBossIcon(), GetRandomText(), _localizationService.GetTranslation(boss.GetBossName()));
        _panelService.Open<IUITopDialogPopupsPanel>(words);
        // The caller gets the very object that the panel was opened with, because its OnClose is
        // what closes the words later.
        return words;
    }

    /// <summary>No line comes twice, unless all of its part of the fight have been said.</summary>
    string GetRandomText()
    {
        var (wave, waves) = (_battleService.GetWaveIndex(), _battleService.GetStageInfo().Waves.Count);
        var dialogs = _guildBossRaidService.Config.GetDialogs();
        // With three lines for this part of the fight and two of them said, one is left to draw
        // from. With none left, any of the three may return, and adding it to the set again
        // changes nothing.
        var unused = dialogs.GetTranslations(wave, waves).Except(_usedTranslation).ToList();
        var line = unused.Count > 0 ? unused[World.Random.Range(0, unused.Count)] : dialogs.GetRandomTranslation(wave, waves);
        _usedTranslation.Add(line);
        return _localizationService.GetTranslation(line);
    }
}
