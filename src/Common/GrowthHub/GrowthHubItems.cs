namespace Brimvale.Common.GrowthHub;

/// <summary>A reward track that can be bought.</summary>
public interface IFundServiceItem;

/// <summary>One stretch of a reward track.</summary>
public interface IFundStageServiceItem;
