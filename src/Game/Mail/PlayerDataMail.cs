/*
 * Holds the mail list that PlayerInfo reads and changes in place.
 */
namespace Game;

public class PlayerDataMail
{
    public List<MailSaveData> Mails = [];
}
