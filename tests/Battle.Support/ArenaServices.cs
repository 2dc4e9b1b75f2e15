/*
 * Implements the service interfaces that an arena binds, in three ways. Calls that show or play
 * something are noted in public lists, which grow in call order until a test clears them.
 * Questions with a simple answer get a fixed or settable one, and requests without meaning here do
 * nothing. Calls that would need a mixer, settings or chapters throw NotSupportedException, so a
 * test that strays there stops with a reason instead of running on invented numbers.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Audio;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Haptics;
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;
using Brimvale.Common.WorldTextPopups;
using Brimvale.Engine.Audio;

namespace Brimvale.Testing;

/// <summary>Stands in for what a battle uses of the rest of the game, and notes what it is asked to show.</summary>
public sealed class ArenaServices
    : IDamageNumbersService, IWorldTextPopupsService, IBattleDeckVFXService, IDifficultySettingsService, ILocalizationService,
        IHapticService, IAudioService
{
    /// <summary>
    /// IsHeal is taken from the showPlusSign argument of ShowDNP_Number; position, colour, side and
    /// group are dropped.
    /// </summary>
    public List<(float Value, bool IsCrit, bool IsHeal)> Numbers { get; } = [];

    /// <summary>The keys of the words that floated up.</summary>
    public List<string> Texts { get; } = [];

    public List<string> Sounds { get; } = [];

    /// <summary>The sources of the cards that flashed.</summary>
    public List<string> CardFlashes { get; } = [];

    /// <summary>
    /// Returned by GetArmorInfluence at each call, so a test can change it in mid-battle.
    /// </summary>
    public float ArmorInfluence { get; set; } = 16.66f;

    /// <summary>
    /// Empty accessors discard the subscribers: the language stays English here, so there is
    /// nothing to raise.
    /// </summary>
    public event Action? OnCurrentLanguageCodeChanged { add { } remove { } }

    public void ShowDNP_Number(BigFloat damage, Color color, Vector2 worldPosition, bool isCrit, bool showPlusSign, bool isEnemy,
        int groupID) => Numbers.Add(((float)damage, isCrit, showPlusSign));

    public void ShowText(string text, Vector2 worldPosition, Color color, string sourceId, SceneObject? carrier = null) => Texts.Add(text);
    public void ShowText(string text, Template popup, Vector2 worldPosition, Color color, string sourceId) => Texts.Add(text);

    /// <summary>
    /// Notes one flash per modifier, so a stat with two modifiers adds two entries and one without
    /// modifiers adds none. A modifier without a source is noted as an empty string.
    /// </summary>
    public void Trigger(Stat stat) => stat.StatModifiers.ForEach(modifier => Trigger(modifier.SourceID ?? ""));

    public void Trigger(string source) => CardFlashes.Add(source);

    public void Trigger(SkillFamily family, SkillEffectType effectType) => CardFlashes.Add($"{family} {effectType}");

    public void Toggle(Stat stat, bool value) { }

    public void Toggle(string source, bool value) { }

    public void UpdateCounter(string source, int current, int maximum) { }

    public void RegisterStatAttribute(string id, Stat stat) { }

    public float GetArmorInfluence() => ArmorInfluence;

    /// <summary>
    /// Answers with the key itself, so tests compare keys and not wording; a null text gives an
    /// empty string.
    /// </summary>
    public string GetTranslation(StringWithTranslation? text, LanguageCode language = LanguageCode.Undefined) => text?.Key ?? "";

    public string GetTranslation(StringWithTranslation? text, params object?[]? values) => text?.Key ?? "";

    public LanguageCode GetCurrentLanguageCode() => LanguageCode.English;

    public void PlaySfx(string? id)
    {
        // A null or empty id leaves no entry, so Sounds holds only real ids.
        if (!string.IsNullOrEmpty(id)) Sounds.Add(id);
    }

    /// <summary>
    /// Shares the filter of PlaySfx and drops the volume, so both kinds of call look alike in
    /// Sounds.
    /// </summary>
    public void PlayOneShotSFX(string? clip, float volumeScale = 1) => PlaySfx(clip);

    void ILocalizationService.SetCurrentLanguageCode(LanguageCode code) { }

    SoundSource IAudioService.GetSFXAudioSource() => throw new NotSupportedException("The arena has no mixer.");
    AnalyticsSoundData IAudioService.GetAnalyticsData() => throw new NotSupportedException("The arena has no settings.");
    float IAudioService.GetSFXGlobalVolume() => 1;
    void IAudioService.SetSFXGlobalVolume(float value) { }
    /// <summary>
    /// Sounds played through a container are not noted in Sounds.
    /// </summary>
    void IAudioService.PlaySfx(AudioContainer? container) { }
    void IAudioService.ResetPlayBackStrategy(string id) { }
    void IAudioService.ResetPlayBackStrategy(AudioContainer container) { }

    /// <summary>
    /// Builds a new exception at each use, for the members below to throw.
    /// </summary>
    static NotSupportedException NoChapters => new("The arena has no chapters.");

    public bool IsTestWithoutScalers() => true;
    public bool IsUseTestChapter() => false;
    public ScalableStats GetRequiredStatsForChapterIndex(int chapterIndex) => throw NoChapters;
    public ScalableStats GetRequiredStatsForChapter(int chapter) => throw NoChapters;
    public ScalableStats GetRequiredStatsForWave(int chapter, int wave, int totalWaves, BigFloat heroATK) => throw NoChapters;
    public ScalableStats GetRequiredStatsForWaveFromPower(BigFloat power, int wave, int waves, BigFloat heroATK) => throw NoChapters;
    public ScalableStats GetStatsForPower(BigFloat power) => throw NoChapters;
    public ScalableStats GetScalableStats(RuntimeStatsContainer stats) => throw NoChapters;
    public ScalableStats GetScalableStatsWithBaseValue(RuntimeStatsContainer stats) => throw NoChapters;
    public int GetChapterFromPower(System.Numerics.BigInteger power) => throw NoChapters;

    /// <summary>
    /// Stays true whatever Mute, UnMute or ToggleMute are told, since those keep no state.
    /// </summary>
    bool IHapticService.IsMuted() => true;
    void IHapticService.Mute() { }
    void IHapticService.UnMute() { }
    void IHapticService.ToggleMute() { }
    void IHapticService.Vibrate(EHapticPreset preset) { }
    void IHapticService.TriggerDefault() { }
}
