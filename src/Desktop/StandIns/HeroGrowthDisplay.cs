/*
 * Displays the hero's stats from a remembered snapshot, HeroAsLastSeen, and plays a celebration
 * when a fresh look finds more health. OnStarted first draws the old figures, then has the
 * snapshot renewed and compares. With a gain, Celebrate brings the displays up to date one by one;
 * otherwise they are updated at once. Later enablings go through OnEnabled, which refreshes
 * without celebrating.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.Campaign;
using Brimvale.Common.Localization;
using Brimvale.Common.Numbers;
using Brimvale.Engine;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Desktop.StandIns;

/// <summary>
/// Shows the hero's stats at home, and celebrates what <see cref="PlannedGrowth"/> has added.
/// </summary>
public sealed class HeroGrowthDisplay : Component
{
    /// <summary>Until the battle's rewards have flown to their counters.</summary>
    const float SecondsBeforeNews = 2.1f;

    const float SecondsBetweenStats = 0.2f;
    const float NewsSeconds = 2.5f;

    List<UIStatDisplay> _stats = [];
    UIUnitDisplay _hero;
    Text _news;

    HeroAsLastSeen _seen;
    IMainChapterService _chapters;
    ILocalizationService _texts;
    IAudioService _audio;
    bool _hasStarted;

    BigFloat Health => _seen.GetStatValue(SA.Health.GetDefinitionId());

    void Construct(HeroAsLastSeen seen, IMainChapterService chapters, ILocalizationService texts, IAudioService audio) =>
        (_seen, _chapters, _texts, _audio) = (seen, chapters, texts, audio);

    // On the other tabs he may have grown, or given his place to another.
    protected override void OnEnabled()
    {
        // Looking again before OnStarted has compared would overwrite the old figures, and the
        // growth would go unnoticed.
        if (!_hasStarted) return;
        _seen.LookAgain();
        _stats.ForEach(stat => stat.UpdateImmediately());
    }

    protected override void OnStarted()
    {
        _hasStarted = true;
        foreach (var stat in _stats)
        {
            stat.SetStatsContainer(_seen);
            stat.UpdateImmediately();
        }

        // Must be read before LookAgain, which replaces both values in the shared snapshot.
        var (health, level) = (Health, _seen.Level);
        _seen.LookAgain();
        // Health alone decides whether there is news; the level just picks the words. Going from
        // level 4 to 5 with equal health celebrates nothing.
        if (Health > health) StartRoutine(Celebrate(_seen.Level > level ? "growth.level" : "growth.stronger"));
        else _stats.ForEach(stat => stat.UpdateImmediately());
    }

    /// <summary>
    /// With three stats the news starts to leave after 2.1 + 3 × 0.2 + 2.5 = 5.2 seconds.
    /// </summary>
    IEnumerator Celebrate(string key)
    {
        yield return Wait.RealSeconds(SecondsBeforeNews);
        _news.SetKey(key, _texts.GetTranslation(_chapters.GetEquippedHeroDefinition()!.GetName()), _seen.Level);
        _news.Object.JShowScalePop();
        _hero.PlayAnimationClip(ClipNames.Victory);
        _audio.PlaySfx("buff");
        World.Effects.Play("level-reached", _news.Transform);
        foreach (var stat in _stats)
        {
            yield return Wait.RealSeconds(SecondsBetweenStats);
            // Until its turn comes, a display still shows the figure drawn in OnStarted, though
            // the snapshot is already new.
            stat.UpdateAndAnimate();
        }

        yield return Wait.RealSeconds(NewsSeconds);
        _news.Object.JHideScaleDown();
        _hero.PlayLoopedAnimationClip(ClipNames.Idle);
    }
}
