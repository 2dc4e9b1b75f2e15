using Brimvale.Common.Mining;
using Brimvale.Common.PanelService;

namespace Brimvale.Screens.Tests.Tours;

public sealed class MineTour : Tour
{
    public override Stop[] Stops =>
    [
        new("mine", Before: game => game.WithMine().Get<IPanelService>().Open<IMiningPanel>()),
        new("rules", "rules"),
        new("quick", "close quick most"),
        new("dug", "dig", Seconds: 6),
    ];
}
