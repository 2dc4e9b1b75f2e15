namespace Brimvale.Common.GrowthHub;

/// <summary>A reward track that can be bought.</summary>
public interface IFundServiceItem
{
    /// <summary>Resets every stage to the highest chapter won.</summary>
    void MigrateToRevamp();
}

/// <summary>One stretch of a reward track.</summary>
public interface IFundStageServiceItem;
