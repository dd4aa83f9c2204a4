/*
 * States of a store pack, from which AssetPackDownload draws its outcome.
 */
namespace Game;

public enum AssetPackStatus { Unknown, NotInstalled, Pending, Downloading, Transferring, WaitingForWifi, Completed, Failed, Canceled }
