using Brimvale.Engine.Definitions;

namespace Brimvale.Desktop.Outside;

public sealed class TestStoreConfig : Definition
{
    public float PayLaterSeconds = 60;

    /// <summary>A paid receipt that no seller has taken for so long is torn up.</summary>
    public float ReturnUnclaimedAfterDays = 3;

    /// <summary>How many closed receipts are kept, besides those of what was bought for good.</summary>
    public int FinishedReceiptsKept = 200;
}
