/*
 * Checks that a voice channel is joined only when the current provider is the one its keys name,
 * and that providers are let go in order. Fake providers write to one shared list, so the sequence
 * across a swap and a shutdown can be compared as a whole.
 */
using QV;

namespace Tavo.Tests.Sdk;

public sealed class VoiceChatTests : SdkTest
{
    [Fact]
    public void ChannelsAreJoinedOnlyThroughTheirOwnProvider()
    {
        Start();
        List<string> calls = [];
        var channel = new ChannelProfile { channelKeys = { [ChannelProfile.KEY_PROVIDER] = ChannelProfile.SDK_Vivox } };
        AVTalk.Init("any", null, "ann");
        var voice = AVTalk.Get()!;

        voice.ResetProvider(new Provider(AVProviderType.Agora, calls));
        // The message ends with the provider that the channel asks for, not with the one in place.
        Assert.EndsWith("[Vivox]", Assert.Throws<InvalidOperationException>(() => voice.JoinChannel(channel)).Message);
        // The swap makes the old provider leave and then end, although it never joined a channel.
        voice.ResetProvider(new Provider(AVProviderType.Vivox, calls));
        voice.JoinChannel(channel);
        Driver.Frames();
        Assert.True(Services.Bridge.HasPermission("android.permission.RECORD_AUDIO"));
        Assert.False(Services.Bridge.HasPermission("android.permission.CAMERA"));

        Engine.Stop();
        // The refused join left no "Agora joins", and stopping the engine ends the last provider
        // without a leave call.
        Assert.Equal(["Agora leaves", "Agora ends", "Vivox joins", "Vivox ends"], calls);
    }

    /// <summary>
    /// Records the calls the test expects. The other methods throw, so an unexpected call does not
    /// pass silently.
    /// </summary>
    sealed class Provider(AVProviderType type, List<string> calls) : IAVTalkProvider
    {
        public AVProviderType GetProviderType() => type;

        public void JoinChannel(ChannelProfile channelProfile) => calls.Add($"{type} joins");

        public void LeaveChannel() => calls.Add($"{type} leaves");

        public void DestroyEngine() => calls.Add($"{type} ends");

        public object? GetEngineInternal() => null;

        public void setPid(string pid) => throw new NotSupportedException();

        public void Mute(string pid) => throw new NotSupportedException();

        public void UnMute(string pid) => throw new NotSupportedException();

        public void OnPlayerJoined(string pid) => throw new NotSupportedException();

        public void OnPlayerLeft(string pid) => throw new NotSupportedException();

        public void OnPlayerMute(string pid) => throw new NotSupportedException();

        public void OnPlayerUnMute(string pid) => throw new NotSupportedException();

        public void OnPlayerActivity(string pid, double range) => throw new NotSupportedException();
    }
}
