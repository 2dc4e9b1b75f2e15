using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Keys of a grade that is still to be drawn, with the chance of each grade that is possible.</summary>
public sealed class UIRandomChestKeysRewardDisplay : UIRewardDisplayItemBase
{
    Text _amountText, _chancesText;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        if (rewardInfo is not IRandomChestKeysRewardInfo keys) return;
        (string Grade, float Chance)[] grades =
        [
            ("rare", keys.GetRareChestKeyProbability()), ("epic", keys.GetEpicChestKeyProbability()), ("s", keys.GetSChestKeyProbability()),
        ];
        _amountText.Value = NumberFormatter.Format(keys.GetKeysAmount());
        _chancesText.Value = string.Join('\n', grades.Where(key => key.Chance > 0)
            .Select(key => $"<icon=gear-key-{key.Grade}> {key.Chance * 100:0.#}%"));
    }
}
