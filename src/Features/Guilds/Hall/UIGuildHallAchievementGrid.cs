/*
 * Joins three sources into one list of tiles: the configured entries set the order, the guild's
 * own infos decide which of them appear, and the server configs add thresholds where known.
 * Initialize must run before RefreshData, which reads the provider it stores. RefreshData then
 * hands the list a count, and ConfigureTile fills each tile by index from _sortedData.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>The achievements as tiles, in the designers' order.</summary>
public sealed class UIGuildHallAchievementGrid : Component
{
    RecycledList _list;
    Template _tilePrefab;
    IInstantiator _instantiator;

    List<AchievementDisplayData> _sortedData = [];
    IGuildAchievementDataProvider _dataProvider;
    Action<string> _onTileClicked;
    bool _isReadOnly;

    public ScrollView ScrollView => _list;
    public bool HasTiles => _sortedData.Count > 0;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    /// <param name="isReadOnly">Nothing can be claimed.</param>
    public void Initialize(Action<string> onTileClicked, IGuildAchievementDataProvider dataProvider, bool isReadOnly) =>
        (_onTileClicked, _dataProvider, _isReadOnly) = (onTileClicked, dataProvider, isReadOnly);

    public void RefreshData()
    {
        // A lookup accepts the same id twice, where a dictionary would throw; Last then picks the
        // later info.
        var known = _dataProvider.GetAchievements().Where(info => info.AchievementId != "").ToLookup(info => info.AchievementId);
        var configs = _dataProvider.GetServerConfigs();
        // An entry without an info is left out, and a missing server config stays null.
        _sortedData =
        [
            .. from entry in _dataProvider.GetAllAchievements()
               where known.Contains(entry.AchievementId)
               select new AchievementDisplayData(known[entry.AchievementId].Last(), entry, configs?.GetValueOrDefault(entry.AchievementId)),
        ];
        // _sortedData must be replaced before this call, because ConfigureTile indexes into it.
        _list.Show(_sortedData.Count, parent => _instantiator.Instantiate<UIGuildHallAchievementTile>(_tilePrefab, parent), ConfigureTile);
    }

    void ConfigureTile(UIGuildHallAchievementTile tile, int index) => tile.Initialize(_sortedData[index], _onTileClicked, _isReadOnly);
}

/// <summary>An achievement: how far the guild has come, its texts and pictures, and the thresholds, if they are known.</summary>
public readonly record struct AchievementDisplayData(IGuildAchievementInfo Info, GuildAchievementConfigEntry ConfigEntry,
    GuildAchievementServerConfig? ServerConfig);
