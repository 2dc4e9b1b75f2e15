using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Gear;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Designs;

public sealed class DesignsService(DesignsRepository repository, DesignDefinitionsProvider definitions, IAnalyticsService analytics)
    : IDesignsService, IRepositoryContainer
{
    public event Action<GearSlotType>? OnDesignsChanged
    {
        add => repository.OnDesignsChanged += value;
        remove => repository.OnDesignsChanged -= value;
    }

    public bool IsLoaded() => repository.IsLoaded();
    public IReadOnlyList<IDesignDefinition> GetDesignDefinitions() => definitions.GetDefinitions();
    public int GetDesignsAmount(GearSlotType slotType) => repository.GetDesignsAmount(slotType);
    public void SetDesignsAmount(GearSlotType slotType, int count) => repository.SetDesignsAmount(slotType, Math.Max(count, 0));
    public void AddDesigns(GearSlotType slotType, int count) => SetDesignsAmount(slotType, Amounts.Sum(GetDesignsAmount(slotType), count));
    public void SubtractDesigns(GearSlotType slotType, int count) => AddDesigns(slotType, -count);
    public Cost CreateDesignsCost(int count, GearSlotType slotType) => new DesignsCost(count, slotType, this, analytics);
}
