using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>The guild's hall, which grows with its level and flies its colours.</summary>
public sealed class UIGuildHallBuildingVisuals : Component
{
    List<UIGuildHallBuildingVariant> _hallBuildings = [];

    /// <summary>The level at which each building takes the place of the one before.</summary>
    List<int> _hallBuildingMinLevels = [1, 10, 20, 30, 40];

    IGuildService _guildService;
    IGuildProgressionService _progressionService;

    void Construct(IGuildService guildService, IGuildProgressionService progressionService) =>
        (_guildService, _progressionService) = (guildService, progressionService);

    protected override void OnEnabled()
    {
        _guildService.OnGuildChanged += Refresh;
        _progressionService.OnGuildXpChanged += OnGuildXpChanged;
        _progressionService.OnGuildLevelUp += OnGuildLevelUp;
        Refresh();
    }

    protected override void OnDisabled()
    {
        _guildService.OnGuildChanged -= Refresh;
        _progressionService.OnGuildXpChanged -= OnGuildXpChanged;
        _progressionService.OnGuildLevelUp -= OnGuildLevelUp;
    }

    // The level of a guild that was just joined comes without a level-up.
    void OnGuildXpChanged(long xp) => Refresh();

    void OnGuildLevelUp(int oldLevel, int newLevel) => Refresh();

    void Refresh()
    {
        var shown = ActivateBuildingForLevel(_progressionService.GetOwnLevel());
        if (_guildService.GetPlayerGuildHandler()?.GetGuildAvatarIconDefinition() is { } emblem)
            shown.Apply(emblem.GetBackground().ColorRamp, emblem.GetIcon().GetSprite());
    }

    UIGuildHallBuildingVariant ActivateBuildingForLevel(int level)
    {
        var stage = Math.Max(0, _hallBuildingMinLevels.FindLastIndex(minLevel => minLevel <= level));
        foreach (var (index, building) in _hallBuildings.Index()) building.Object.SetActive(index == stage);
        return _hallBuildings[stage];
    }
}

/// <summary>One size of the hall. Its cloth takes a guild's colour, and its great banner the emblem.</summary>
public sealed class UIGuildHallBuildingVariant : Component
{
    MovingDrawing _building;
    Image _emblemImage;

    public void Apply(string colorRamp, string emblemSprite)
    {
        _building.Sprite = $"{_building.Sprite.Split(':')[0]}:{colorRamp}";
        _emblemImage.Sprite = emblemSprite;
    }
}
