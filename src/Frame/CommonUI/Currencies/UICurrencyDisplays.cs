/*
 * Binds each currency's wallet service to the shared generic display, which does the listening,
 * formatting and counting. The reward kind must belong to the same currency as the wallet, because
 * icons of that kind still in flight are subtracted from its balance: 50 coins with 20 on the way
 * show as 30.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pets;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Widgets;

public sealed class UICoinsDisplay() : UICurrencyDisplay<ICoinsService>(ERewardType.Coins);

public sealed class UIDiamondsDisplay() : UICurrencyDisplay<IDiamondsService>(ERewardType.Diamonds);

public sealed class UIGuildTokensDisplay() : UICurrencyDisplay<IGuildTokensService>(ERewardType.GuildToken);

public sealed class UIHeroTokensDisplay() : UICurrencyDisplay<IHeroTokensService>(ERewardType.HeroTokens);

/// <summary>
/// Sets its own shortening threshold of 999, where the other displays here keep the default.
/// </summary>
public sealed class UISGeatTokensDisplay() : UICurrencyDisplay<ISGearTokensService>(ERewardType.SGearTokens, 999);

public sealed class UICharmKeysDisplay() : UICurrencyDisplay<ICharmKeysService>(ERewardType.CharmKey);

public sealed class UIYellowStarsDisplay() : UICurrencyDisplay<IYellowStarsService>(ERewardType.YellowStar);

public sealed class UIPetEggsDisplay() : UICurrencyDisplay<IPetEggsService>(ERewardType.PetEggs);

public sealed class UIPetFoodDisplay() : UICurrencyDisplay<IPetFoodService>(ERewardType.PetFood);

public sealed class UISpiritStonesDisplay() : UICurrencyDisplay<ISpiritStonesService>(ERewardType.SpiritStones);

public sealed class UIEverStonesDisplay() : UICurrencyDisplay<IEverStonesService>(ERewardType.EverStones);
