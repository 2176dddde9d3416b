namespace QV;

public sealed class QVSDKGenericPopupController
{
    static readonly QVSDKGenericPopupController instance = new();

    public static QVSDKGenericPopupController GetInstance() => instance;

    /// <summary>The popup that the back end's last reply asks for, if any.</summary>
    public GenericPopupData? GetGenericPopupData() => UserManager.SharedController().GetPlayerLoadResponse()?.genericPopupData;
}
