/*
 * Chooses panel templates by the scene being entered and the one being left; the templates
 * themselves are the definition's data.
 */
using Brimvale.Common.Loading.Preload;
using Brimvale.Core.Constants;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Loading.Preload;

/// <summary>The panels that a scene opens first; in the hub that depends on where the player comes from.</summary>
public sealed class PanelsPreloadSource : Definition, IScenePreloadSource
{
    Template _fightPanelAssetReference;
    Template? _heroesPanelAssetReference;
    List<Template> _raidBossPanelAssetReferences = [];
    List<Template> _guildBossRaidBattlePanelAssetReferences = [];

    /// <summary>
    /// Arms are tried from the top, so the two special ways into the main menu must stand before
    /// the general one. At the start there is no scene to leave, which gives the fight panel alone.
    /// </summary>
    public IEnumerable<Template?> GetAssets(string sceneToLoad, string? sceneToUnload) => (sceneToLoad, sceneToUnload) switch
    {
        (ScenesNames.MAIN_MENU, ScenesNames.DEMO_BATTLE) => [_heroesPanelAssetReference],
        (ScenesNames.MAIN_MENU, ScenesNames.GUILD_BOSS_RAID) => [.. _raidBossPanelAssetReferences, _fightPanelAssetReference],
        (ScenesNames.MAIN_MENU, _) => [_fightPanelAssetReference],
        (ScenesNames.GUILD_BOSS_RAID, _) => [.. _guildBossRaidBattlePanelAssetReferences],
        _ => [],
    };
}
