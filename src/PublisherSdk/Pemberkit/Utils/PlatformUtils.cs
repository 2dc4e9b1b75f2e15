namespace Zarnok;

/// <summary>Which of the SDK's branches and tables this build takes. A desktop takes those of an Android phone.</summary>
public static class PlatformUtils
{
    public static bool IsIOS => false;
    public static bool IsAndroid => true;
}
