/*
 * Gathers the feature blocks in one object. Each field starts with a fresh instance, so readers
 * find a block even where nothing was configured. The fields are mutable and hold no logic, but a
 * block's get-only members, such as the switch in NewLevelsConfig, keep their built-in value.
 */
namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>The settings chosen at start, one block a feature. A block or member that its source leaves out keeps its default.</summary>
public sealed class GameConfig
{
    public AppleValidationConfig AppleValidationConfig = new();
    public AdsConditionConfig AdsConditionConfig = new();
    public DiamondsEconomyConfig DiamondsEconomyConfig = new();
    public ReviveConfig ReviveConfig = new();
    /// <summary>
    /// The level and the ranking switch can be set, while IsEnabled is fixed at true.
    /// </summary>
    public GuildConfig GuildConfig = new();
    public BallsLevelsConfig BallsLevelsConfig = new();
    public GameplayConfig GameplayConfig = new();
    public AdsConditionConfigParallel AdsConditionConfigParallel = new();
    public PetsConfig PetsConfig = new();
    public TapjoyConfig TapjoyConfig = new();
    public GrowthHubConfig GrowthHubConfig = new();
    public OffersConfigParallel OffersConfigParallel = new();
    public MiningConfig MiningConfig = new();
    public EndGameFSConfig EndGameFSConfig = new();
    public PickSkillOnStartConfig PickSkillOnStartConfig = new();
    public SGearEnhancementParallelConfig SGearEnhancementParallelConfig = new();
    public NewLevelsConfig NewLevelsConfig = new();
    public EndGameBalancingConfig EndGameBalancingConfig = new();
    public RevampBalancingConfig RevampBalancingConfig = new();
    public BlueStarsBalancingConfig BlueStarsBalancingConfig = new();
    public RevampChaptersConfig RevampChaptersConfig = new();
    public LerpAttackConfig LerpAttackConfig = new();
    public FormPopupDataConfig FormPopupDataConfig = new();
    public GameSpeedUpConfig GameSpeedUpConfig = new();
    public UASegmentationConfig UASegmentationConfig = new();
    public ForceUpdateConfig ForceUpdateConfig = new();
    public NewDecksConfig NewDecksConfig = new();
    public NewDeckTweaksConfig NewDeckTweaksConfig = new();
    /// <summary>
    /// The switch has no setter and this instance answers false, so turning it on means replacing
    /// the object with the one from DeckBuildingConfig.SwitchedOn().
    /// </summary>
    public DeckBuildingConfig DeckBuildingConfig = new();
    public CardGridConfig CardGridConfig = new();
    /// <summary>
    /// The field name lacks the Config ending of its type, so anything that looks it up by name
    /// needs the short form.
    /// </summary>
    public PackDiamondsElasticityConfig PackDiamondsElasticity = new();
    public BounceAndCollectSpeedUpConfig BounceAndCollectSpeedUpConfig = new();
    public BounceAndCollect2D BounceAndCollect2DConfig = new();
    public NarrationConfig NarrationConfig = new();
    /// <summary>
    /// Separate from ReviveConfig, which has its own diamond switches; setting one block leaves the
    /// other unchanged.
    /// </summary>
    public ReviveForDiamondsConfig ReviveForDiamondsConfig = new();
    public EarlySpeedBoostConfig EarlySpeedBoostConfig = new();
    public HeroOffersNewFlowConfig HeroOffersNewFlowConfig = new();
    public PatchNoteConfig PatchNoteConfig = new();
    public BSPanelConfig BSPanelConfig = new();
    public PantheonConfig PantheonConfig = new();
    public PantheonRemoteOverrideConfig PantheonRemoteOverrideConfig = new();
}
