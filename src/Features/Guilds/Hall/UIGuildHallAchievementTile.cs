/*
 * Draws one achievement as a tile and, in a second component, its award icon. Initialize derives
 * the active tier, whether something can be claimed and whether all is done, and switches the
 * parts accordingly: claim marks, the badge for a finished achievement, or the progress bar. It
 * also picks the icon's prefab and sets Swells, which the icon reads in OnUpdate.
 */
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>One achievement: its award in the frame of the tiers reached, and the way to the next, or what there is to claim.</summary>
public sealed class UIGuildHallAchievementTile : Component
{
    UIGuildAwardIcon _icon;
    Text _shortNameText, _tierText, _tierTextBevel;
    UIProgressBar _progressBar;
    SceneObject _maxBadgeRoot, _claimRoot, _notificationBadge;

    string _achievementId;
    Action<string> _onTileClicked;

    public void Initialize(AchievementDisplayData data, Action<string> onTileClicked, bool isReadOnly)
    {
        (_achievementId, _onTileClicked) = (data.ConfigEntry.AchievementId, onTileClicked);
        var tiers = data.Info.Tiers;
        var active = GuildAchievementUiHelper.GetActiveTierIndex(tiers);
        var canClaim = !isReadOnly && GuildAchievementUiHelper.HasAnyClaimableTier(tiers);
        // With no tiers the active index is -1 as well; the count keeps such a tile from passing
        // as maxed.
        var isMaxed = active < 0 && tiers.Count > 0;

        _icon.Show(data.ConfigEntry.ResolveIconPrefab(GuildAchievementUiHelper.GetIconTierIndex(tiers)));
        _icon.Swells = canClaim;
        _shortNameText.Key = data.ConfigEntry.ShortName.Key;
        _shortNameText.Object.SetActive(!canClaim);
        _notificationBadge.SetActive(canClaim);
        _claimRoot.SetActive(canClaim);
        _maxBadgeRoot.SetActive(isMaxed);
        // The index is the count of tiers before the active one, so index 2 shows II; 0 and -1
        // show nothing.
        _tierText.Value = _tierTextBevel.Value = canClaim ? "" : GuildAchievementUiHelper.FormatTierRoman(active);
        _progressBar.Object.SetActive(!canClaim && !isMaxed);

        // When all is done, index -1 finds no tier and the threshold becomes 1, but the bar is
        // hidden then. Without tiers the last configured threshold goes beside a full bar.
        var tier = tiers.Count > 0 ? data.ServerConfig.TierAt(active) : data.ServerConfig?.Tiers.LastOrDefault();
        var threshold = tier?.Threshold ?? 1;
        var progress = threshold > 0 ? Math.Min(data.Info.Progress, threshold) : data.Info.Progress;
        if (tiers.Count > 0) _progressBar.SetProgress(progress, threshold);
        else _progressBar.SetFullBar();
        _progressBar.SetKey("guild.count", NumberFormatter.FormatCompared(progress, truncate: true),
            NumberFormatter.FormatCompared(threshold));
    }

    void BUTTON_OnTileClicked() => _onTileClicked(_achievementId);
}

/// <summary>Shows an achievement's award as large as its box, and lets it swell each second if there is something to claim.</summary>
public sealed class UIGuildAwardIcon : Component
{
    const float DrawnSize = 208;

    float _swell = 0.05f;
    Template? _currentIconPrefab;
    SceneObject? _currentIconInstance;
    IInstantiator _instantiator;

    public bool Swells { get; set; }

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void Show(Template? prefab)
    {
        if (prefab == _currentIconPrefab && _currentIconInstance != null) return;
        _currentIconInstance?.Destroy();
        _currentIconPrefab = prefab;
        _currentIconInstance = prefab == null ? null : _instantiator.Instantiate(prefab, Object);
        // A box 104 wide gives a scale of 0.5.
        _currentIconInstance?.Transform.LocalScale = new(GetComponent<Box>()!.Size.X / DrawnSize);
    }

    protected override void OnUpdate()
    {
        // The sine swells the icon in the first half of each second, with a peak scale of 1.05 at
        // a quarter, and the second half is held at 1. The shared clock keeps icons in step.
        var beat = Swells ? _swell * MathF.Max(0, MathF.Sin((float)(Clock.RealTime % 1) * MathF.Tau)) : 0;
        Transform.LocalScale = new(1 + beat);
    }
}
