namespace VELTO_KIT;

/// <summary>A seat that takes part in the table's chat.</summary>
public interface IPlayerChat
{
    /// <summary>What this seat answers to a message.</summary>
    string GetReaction(string? initialMessage);

    /// <summary>Shows a message at this seat and calls back when it is gone.</summary>
    void ShowChatMessageInUI(string messageToShow, Action callback);
}
