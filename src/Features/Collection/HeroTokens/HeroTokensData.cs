using Brimvale.Common.Data;

namespace Brimvale.Features.HeroTokens;

public sealed class HeroTokensData : BaseData
{
    public int Amount;

    public override void MergeWith(BaseData data) => Amount = Math.Max(Amount, ((HeroTokensData)data).Amount);
}
