namespace DW;

/// <summary>The item of the remote configuration that names the live shop.</summary>
public sealed class ShopManagementClass
{
    public string shopId = "";
}
